namespace Engine.Interface;

/// <summary>
/// A question of the system itself, above everything that the game shows, and there before the game has an interface. Each
/// button has its place, whichever of them there are. Further popups wait until this one is answered.
/// </summary>
public sealed class SystemPopup
{
    public const int Positive = 0, Negative = 1, Neutral = 2;

    /// <summary>The answer to one that was closed without a button.</summary>
    public const int Dismissed = -1;

    /// <summary>Name of the template that shows popups; it has an <see cref="ISystemPopupView"/>.</summary>
    public const string Template = "SystemPopup";

    const int Order = 32000;

    static readonly PerWorld<State> state = new(() => new());

    readonly Action<int>? answered;
    readonly string?[] buttons;
    SceneObject? view;

    SystemPopup(string title, string text, string?[] buttons, Action<int>? answered)
    {
        Title = title;
        Text = text;
        this.buttons = buttons;
        this.answered = answered;
    }

    /// <summary>The one on the screen.</summary>
    public static SystemPopup? Current => state.Value.Waiting is [var first, ..] ? first : null;

    /// <summary>Set by tests: gives the answer to each popup as it would come from the player; none leaves it open.</summary>
    public static Func<SystemPopup, int?>? Script { get => state.Value.Script; set => state.Value.Script = value; }

    public string Title { get; }

    public string Text { get; }

    /// <summary>The player may close it without a button.</summary>
    public bool IsCancelable { get; private init; }

    public bool HasBoldAccept { get; private init; }

    /// <summary>Shows a popup; without buttons it stays until <see cref="Close"/>.</summary>
    /// <param name="title">One line.</param>
    /// <param name="text">As long as need be.</param>
    /// <param name="buttons">Labels by place: positive, negative, neutral. Null or missing for none.</param>
    /// <param name="answered">Gets the place of the pressed button, or <see cref="Dismissed"/>.</param>
    /// <param name="isCancelable">It may be closed without a button.</param>
    /// <param name="hasBoldAccept">Draws the eye to the positive button.</param>
    public static SystemPopup Show(string title, string text, string?[] buttons, Action<int>? answered = null, bool isCancelable = false,
        bool hasBoldAccept = false)
    {
        var popup = new SystemPopup(title, text, buttons, answered) { IsCancelable = isCancelable, HasBoldAccept = hasBoldAccept };
        state.Value.Waiting.Add(popup);
        if (Current == popup) popup.Open();
        return popup;
    }

    /// <summary>The label at a place, if there is a button.</summary>
    public string? ButtonAt(int place) => place >= 0 && place < buttons.Length ? buttons[place] : null;

    /// <summary>Does what the player does with a button.</summary>
    public void Press(int place)
    {
        if (ButtonAt(place) != null) Answer(place);
    }

    public void Cancel()
    {
        if (IsCancelable) Answer(Dismissed);
    }

    /// <summary>Takes it away without an answer, also while it still waits for others.</summary>
    public void Close()
    {
        bool wasShown = Current == this;
        if (!state.Value.Waiting.Remove(this) || !wasShown) return;
        if (view != null)
        {
            view.SetActive(false);
            EngineObject.Destroy(view);
        }
        Current?.Open();
    }

    void Answer(int answer)
    {
        if (Current != this) return;
        Close();
        answered?.Invoke(answer);
    }

    void Open()
    {
        if (Assets.Load<SceneObject>(Template) is { } template)
        {
            var canvas = Canvas.Make(Template, Order);
            view = canvas.SceneObject;
            view.KeepAcrossScenes();
            EngineObject.Instantiate(template, canvas.Transform).GetComponent<ISystemPopupView>()?.Show(this);
        }
        // Answered next, as a player would, and not before the caller has the popup.
        if (Script is { } script) MainThread.Post(() => { if (script(this) is { } answer) Answer(answer); });
    }

    sealed class State
    {
        public readonly List<SystemPopup> Waiting = [];
        public Func<SystemPopup, int?>? Script;
    }
}

/// <summary>Shows a system popup, and tells it what is pressed.</summary>
public interface ISystemPopupView
{
    void Show(SystemPopup popup);
}
