using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit;

public enum ChestItemState { Closed = 0, Opening = 1, Opened = 2 }

/// <summary>One chest of the chest room, and the prize that grows out of it.</summary>
public sealed class ChestItem : Component
{
    [Authored] public ChestAnimator chestAnimator = null!;
    [Authored] public Image prizeIcon = null!;
    [Authored] public Label coinsAmount = null!;
    [Authored] public Image coinsImage = null!;
    [Authored] public Particles confetti = null!;
    [Authored] public Button button = null!;
    [Authored] public Transform prizeTransform = null!;
    [Authored] public float prizeShowDuration = 1;

    public ChestItemState State { get; private set; }

    public bool IsOpening => State == ChestItemState.Opening;

    public void Initialize()
    {
        State = ChestItemState.Closed;
        coinsImage.SceneObject.SetActive(false);
        coinsAmount.SceneObject.SetActive(false);
        prizeIcon.SceneObject.SetActive(false);
        chestAnimator.Initialize();
    }

    /// <summary>The chest takes no taps until it has appeared.</summary>
    public void TurnOffButtonUntilAnimationEvent()
    {
        button.Interactable = false;
        chestAnimator.AppearanceExit = () => button.Interactable = State == ChestItemState.Closed;
    }

    /// <param name="prize">Null keeps the sprite that the prize icon has.</param>
    /// <param name="onAnimationOpened">Called when the lid is off.</param>
    /// <param name="amount">0 for an item.</param>
    public void Open(Sprite? prize, Action? onAnimationOpened, int amount)
    {
        prize ??= prizeIcon.Sprite;
        button.Interactable = false;
        chestAnimator.Open();
        State = ChestItemState.Opening;
        this.CallAfter(ChestAnimator.OpeningTime, () =>
        {
            State = ChestItemState.Opened;
            confetti.Play();
            onAnimationOpened?.Invoke();
            ShowPrize(prize, amount);
        });
    }

    protected override void OnDisabled() => Tweens.Kill(this);

    void ShowPrize(Sprite? prize, int amount)
    {
        var image = amount != 0 ? coinsImage : prizeIcon;
        image.Sprite = prize;
        image.SceneObject.SetActive(true);
        coinsAmount.Text = amount.ToString();
        coinsAmount.SceneObject.SetActive(amount != 0);
        prizeTransform.LocalScale = Vector3.Zero;
        prizeTransform.ScaleTo(1, prizeShowDuration).Eased(Ease.OutBack).Unscaled().WithId(this);
    }
}
