/*
 * Fades the piggy bank in when coins are added, flies a "+N" label to it, and fades it out once
 * the label arrives. InternalAddCoins and the flight's callback only choose a curve and a start
 * time; OnFrame then plays that curve on the canvas group's alpha. InternalInit must run first,
 * because it supplies the two cameras that place the label.
 */
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Gameplay;

/// <summary>The piggy bank of the level's HUD, visible while coins fly to it.</summary>
public sealed class GameplayPiggyBankWidget : PiggyBankWidget
{
    [Authored] public CanvasGroup canvasGroup = null!;

    /// <summary>The alpha over seconds.</summary>
    [Authored] public Curve showAnimationCurve = Curve.Line(0, 0, .3f, 1), hideAnimationCurve = Curve.Line(0, 1, 1, 0);

    /// <summary>Plays when coins arrive.</summary>
    [Authored] public UIBouncer bounceAnimation = null!;

    /// <summary>The template of the "+N" label at the coins' source.</summary>
    [Authored] public UIMoneyValueObject moneyValueObjectPrefab = null!;
    [Authored] public SpriteFlightController flightController = null!;

    GameplayRoom? gameplayRoom;
    Camera uiCamera = null!, gameplayCamera = null!;
    /// <summary>
    /// The fade in progress; null while the alpha rests.
    /// </summary>
    Curve? actualVisibleAnimationCurve;
    float timeVisibleProcess;

    public float GetActualAnimationTimeLength() => actualVisibleAnimationCurve?.LastTime ?? 0;

    protected override void InternalInit()
    {
        // Without a current gameplay room the cameras stay unset and the alpha is left as it is.
        if (!Env.Instance.Rooms.GetCurrentRoom(out gameplayRoom)) return;
        uiCamera = gameplayRoom.UI!.UICamera;
        gameplayCamera = gameplayRoom.Controller!.GameplayCamera;
        canvasGroup.Alpha = 0;
    }

    protected override void InternalAddCoins(int amount, Vector3 sourcePosition)
    {
        // The fade continues from the current alpha.
        actualVisibleAnimationCurve = showAnimationCurve;
        // Alpha serves as the progress through the curve, which is exact for a straight line: at
        // alpha 0.5 the default 0.3 second fade starts at 0.15 seconds.
        timeVisibleProcess = canvasGroup.Alpha * showAnimationCurve.LastTime;

        var label = Instantiate(moneyValueObjectPrefab, Transform);
        label.SceneObject.SetActive(true);
        label.MoneyValue = amount;
        label.MoveToTransform(sourcePosition, (RectTransform)Transform, uiCamera, gameplayCamera);
        flightController.ProcessFlyingAnimation(label.Transform, () =>
        {
            Destroy(label.SceneObject);
            bounceAnimation.Play();
            actualVisibleAnimationCurve = hideAnimationCurve;
            // Hiding runs from 1 down to 0, so the progress is inverted: at alpha 0.7 the default
            // curve starts at 0.3 of its one second.
            timeVisibleProcess = (1 - canvasGroup.Alpha) * hideAnimationCurve.LastTime;
            Refresh();
            Env.Instance.Taptic.Make(TapticType.Simple);
        });
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (actualVisibleAnimationCurve is not { } curve) return;
        // Unscaled time keeps the fade running when the game is slowed or paused.
        timeVisibleProcess += Time.UnscaledDelta;
        canvasGroup.Alpha = curve.Evaluate(timeVisibleProcess);
        if (timeVisibleProcess >= GetActualAnimationTimeLength())
        {
            actualVisibleAnimationCurve = null;
            timeVisibleProcess = 0;
        }
    }
}
