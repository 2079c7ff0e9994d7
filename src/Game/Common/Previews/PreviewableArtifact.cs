using Engine;
using Engine.Rendering;
using Modules.General;
using Modules.General.Abstraction;

namespace Gameplay;

/// <summary>The preview of an artifact that a reward screen hands out: it floats where a skin would stand, and turns.</summary>
public sealed class PreviewableArtifact : Component, IPreviewableItem
{
    const float Scale = 1.6f, Height = .3f, TurnSeconds = 4;

    public Sprite? unlockSprite => null;
    public bool IsOnlyPreviewableAnimation => true;
    public IAudioSourceWrapper? sound { get; set; }

    public void StartPreviewableAnimation()
    {
        sound = Services.SoundManager?.Play(Env.Instance.Sound.Artifact.GetTrack());
        Transform.LocalScale = new(Scale);
        Transform.LocalPosition = new(0, Height, 0);
        Transform.SpinTo(new(0, 360, 0), TurnSeconds).Eased(Ease.Linear).Looped().Unscaled();
    }
}
