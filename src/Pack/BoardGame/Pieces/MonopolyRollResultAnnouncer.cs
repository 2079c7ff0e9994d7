using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>The thrown number, which pops up over the die and goes again.</summary>
public sealed class MonopolyRollResultAnnouncer : Component
{
    [Authored] public Image numberImage = null!;

    /// <summary>Each is played forwards and then reversed, with its delay both times.</summary>
    [Authored] public VectorAnimation numberShowScaleAnimation = new();
    [Authored] public FactorAnimation numberShowAlphaAnimation = new();
    [Authored] public Particles rollResultNumberRootEffect = null!;
    [Authored] public RollResultAnnouncerData[] rollData = [];
    [Authored] public SoundSettings diceResultSound = new();

    Guid? announcerShowId;

    public void Initialize()
    {
        SetAlpha(0);
        SetScale(Vector3.Zero);
        announcerShowId = Guid.NewGuid();
    }

    public void Deinitialize() => Tweens.Kill(announcerShowId);

    public void ShowNumber(int number)
    {
        // Twice: completing the forward tweens starts the reversed ones, which must not hide the new number.
        Tweens.Complete(announcerShowId);
        Tweens.Complete(announcerShowId);
        numberShowAlphaAnimation.Play(SetAlpha, announcerShowId,
            callback: () => numberShowAlphaAnimation.Play(SetAlpha, announcerShowId, isReversed: true));
        numberShowScaleAnimation.Play(SetScale, announcerShowId, () =>
        {
            numberShowScaleAnimation.Play(SetScale, announcerShowId, isReversed: true);
            diceResultSound.Play();
        });
        rollResultNumberRootEffect.Play();
        numberImage.ShowNative(FindRollAnnouncer(number));
    }

    /// <summary>Null for a number without an entry.</summary>
    public Sprite? FindRollAnnouncer(int number) => Array.Find(rollData, data => data.rollNumber == number)?.sprite;

    void SetAlpha(float alpha) => numberImage.Alpha = alpha;

    void SetScale(Vector3 scale) => numberImage.Transform.LocalScale = scale;

    [Authored]
    public sealed class RollResultAnnouncerData
    {
        public int rollNumber;
        public Sprite? sprite;
    }
}
