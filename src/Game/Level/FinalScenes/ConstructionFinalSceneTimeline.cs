using Engine;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>A scene that follows a written sequence, in which the player's own hero takes part.</summary>
public sealed class ConstructionFinalSceneTimeline : ConstructionFinalSceneVariant
{
    [Authored] public SequencePlayer director = null!;

    /// <summary>The output of the sequence that the hero's animator is put in for.</summary>
    [Authored] public string skinBindingName = "";
    [Authored] public string firstSound = "", secondSound = "", thirdSound = "", fourthSound = "";

    Action onFinished = delegate { };

    public override void StartActions(CharController character, int rewardedMoney, Action onFinished)
    {
        this.onFinished = onFinished;
        ActivateWorldThings();
        DespawnTransportAndItems(character);
        character.DoSpecialScene(CharController.SpecialScene.Flowers);
        if (!director.Bind(skinBindingName, character.Animator)) Log.Error($"The sequence has no output \"{skinBindingName}\".", this);
        director.Play();
    }

    protected override void OnCreated() => director.Signalled += Receive;

    void Receive(string signal)
    {
        switch (signal)
        {
            case "OnEndSignal": onFinished(); break;
            case "OnHapticSignal": Env.Instance.Taptic.Make(HapticPreset.HeavyImpact); break;
            case "OnScreenShakeSignal": GameplayRoom.Current?.Controller?.CameraController.Shaker?.Shake(1); break;
            case "PlayFirstSound": Env.Instance.Sound.Play(firstSound); break;
            case "PlaySecondSound": Env.Instance.Sound.Play(secondSound); break;
            case "PlayThirdSound": Env.Instance.Sound.Play(thirdSound); break;
            case "PlayFourthSound": Env.Instance.Sound.Play(fourthSound); break;
            default: Log.Error($"The sequence sends \"{signal}\", which means nothing here.", this); break;
        }
    }
}
