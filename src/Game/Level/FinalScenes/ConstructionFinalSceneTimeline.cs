using Art;
using Engine;
using Gameplay.Character;

namespace Gameplay.Construction;

/// <summary>Final scene that plays a <see cref="SequenceAsset"/>, with the player's skin as one of its actors.</summary>
public sealed class ConstructionFinalSceneTimeline : ConstructionFinalSceneVariant
{
    [Authored] public SequencePlayer director = null!;

    /// <summary>The name of the sequence's output that is bound to the character's animator.</summary>
    [Authored] public string skinBindingName = "";
    [Authored] public string firstSound = "", secondSound = "", thirdSound = "", fourthSound = "";

    /// <summary>What the character holds in the sequence, in place of the items that he brought.</summary>
    [Authored] public List<Prop> props = [];

    Action onFinished = delegate { };

    public override void StartActions(CharController character, int rewardedMoney, Action onFinished)
    {
        this.onFinished = onFinished;
        ActivateWorldThings();
        DespawnTransportAndItems(character);
        foreach (var prop in props) prop.GiveTo(character);
        character.DoSpecialScene(CharController.SpecialScene.Flowers);
        SetPlayerObjectInTimeline(character);
        director.Play();
    }

    /// <summary>Lets the sequence animate the player's own skin.</summary>
    public void SetPlayerObjectInTimeline(CharController character)
    {
        if (!director.Bind(skinBindingName, character.Animator)) Log.Error($"The sequence has no output \"{skinBindingName}\".", this);
    }

    // The signals that a sequence can send, by these names.
    public void OnEndSignal() => onFinished();
    public void OnHapticSignal() => Env.Instance.Taptic.Make(HapticPreset.HeavyImpact);
    public void OnScreenShakeSignal() => GameplayRoom.Current?.Controller?.CameraController.Shaker?.Shake(1);
    public void PlayFirstSound() => Env.Instance.Sound.Play(firstSound);
    public void PlaySecondSound() => Env.Instance.Sound.Play(secondSound);
    public void PlayThirdSound() => Env.Instance.Sound.Play(thirdSound);
    public void PlayFourthSound() => Env.Instance.Sound.Play(fourthSound);

    protected override void OnCreated() => director.Signalled += Receive;

    void Receive(string signal)
    {
        switch (signal)
        {
            case nameof(OnEndSignal): OnEndSignal(); break;
            case nameof(OnHapticSignal): OnHapticSignal(); break;
            case nameof(OnScreenShakeSignal): OnScreenShakeSignal(); break;
            case nameof(PlayFirstSound): PlayFirstSound(); break;
            case nameof(PlaySecondSound): PlaySecondSound(); break;
            case nameof(PlayThirdSound): PlayThirdSound(); break;
            case nameof(PlayFourthSound): PlayFourthSound(); break;
            default: Log.Error($"The sequence sends the unknown signal \"{signal}\".", this); break;
        }
    }

    /// <summary>An item that the character holds from the start of the sequence.</summary>
    public sealed class Prop
    {
        public StoryItemCollectableObject.Data item = new();

        /// <summary>Seconds of the sequence until he lets go of it; null if he keeps it.</summary>
        public float? duration;

        /// <summary>Whether it stays upright and shows its face to the camera, however the hand turns.</summary>
        public bool facesCamera;

        public void GiveTo(CharController character)
        {
            var instance = Instantiate(item.mesh!);
            character.GiveItem(instance, item);
            if (facesCamera) instance.AddComponent<KeepUpright>();
            if (duration is { } seconds) Destroy(instance, seconds);
        }
    }
}
