namespace Engine.Interface;

/// <summary>
/// A modal system dialog, drawn above all game UI and available before that exists. It has three fixed button slots. Further
/// dialogs are queued until this one is answered.
/// </summary>
public sealed class SystemPopup
{
    public const int Positive = 0, Negative = 1, Neutral = 2;

    /// <summary>The result of a dialog that was closed without a button.</summary>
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

    /// <summary>The dialog on screen, or null.</summary>
    public static SystemPopup? Current => state.Value.Waiting is [var first, ..] ? first : null;

    /// <summary>A test hook that answers each dialog in the player's stead; a null result leaves it open.</summary>
    public static Func<SystemPopup, int?>? Script { get => state.Value.Script; set => state.Value.Script = value; }

    public string Title { get; }

    public string Text { get; }

    /// <summary>Whether the player may dismiss it without a button.</summary>
    public bool IsCancelable { get; private init; }

    public bool HasBoldAccept { get; private init; }

    /// <summary>Shows or queues a dialog; one without buttons stays until <see cref="Close"/>.</summary>
    /// <param name="title">A single-line title.</param>
    /// <param name="text">The message, of any length.</param>
    /// <param name="buttons">The labels by slot: positive, negative, neutral. A null or missing label means no button.</param>
    /// <param name="answered">Called with the slot of the pressed button, or <see cref="Dismissed"/>.</param>
    /// <param name="isCancelable">Whether it may be dismissed without a button.</param>
    /// <param name="hasBoldAccept">Whether the positive button is emphasized.</param>
    public static SystemPopup Show(string title, string text, string?[] buttons, Action<int>? answered = null, bool isCancelable = false,
        bool hasBoldAccept = false)
    {
        var popup = new SystemPopup(title, text, buttons, answered) { IsCancelable = isCancelable, HasBoldAccept = hasBoldAccept };
        state.Value.Waiting.Add(popup);
        if (Current == popup) popup.Open();
        return popup;
    }

    /// <summary>The label of a slot; null if it has no button.</summary>
    public string? ButtonAt(int slot) => slot >= 0 && slot < buttons.Length ? buttons[slot] : null;

    /// <summary>Presses the button of a slot, if there is one.</summary>
    public void Press(int slot)
    {
        if (ButtonAt(slot) != null) Answer(slot);
    }

    public void Cancel()
    {
        if (IsCancelable) Answer(Dismissed);
    }

    /// <summary>Closes the dialog without an answer, or removes it from the queue.</summary>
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
        // Posted, so that the caller gets the popup before it is answered.
        if (Script is { } script) MainThread.Post(() => { if (script(this) is { } answer) Answer(answer); });
    }

    sealed class State
    {
        public readonly List<SystemPopup> Waiting = [];
        public Func<SystemPopup, int?>? Script;
    }
}

/// <summary>The view of a system popup, which displays it and reports button presses to it.</summary>
public interface ISystemPopupView
{
    void Show(SystemPopup popup);
}
