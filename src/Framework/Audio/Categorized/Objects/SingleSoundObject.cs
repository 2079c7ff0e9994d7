using Engine;
using Engine.Sound;

/// <summary>A sound object that plays through one of the engine's sound sources.</summary>
public class SingleSoundObject : SoundObject
{
    [Authored] SoundSource? source;

    /// <summary>The source on this object; added if there is none.</summary>
    protected SoundSource Source => SceneObject.GetRequiredComponent(ref source);

    protected override void ApplySubItem() => Source.Clip = SubItem?.clip;
    protected override void ApplyMuteChange() => Source.Muted = Mute;
    protected override void ApplyLoopChange() => Source.Loop = Loop;
    protected override void ApplyPriorityChange() => Source.Priority = Priority;
    protected override void ApplyVolumeChange() => Source.Volume = TotalVolume;
    protected override void ApplyPitchChange() => Source.Pitch = Pitch;
    protected override void ApplyPanChange() => Source.Pan = Pan;
    protected override void ApplySpatialBlendChange() => Source.SpatialBlend = SpatialBlend;
    protected override void ApplySpreadChange() => Source.Spread = Spread;
    protected override void ApplyMinDistanceChange() => Source.MinDistance = MinDistance;
    protected override void ApplyMaxDistanceChange() => Source.MaxDistance = MaxDistance;

    protected override void ApplyPause()
    {
        if (IsPaused) Source.Pause();
        else Source.Resume();
        FollowSource();
    }

    protected override void OnPlay()
    {
        ApplyPriorityChange();
        Source.Play();
    }

    protected override void StopSound()
    {
        if (source != null)
        {
            source.Clip = null;
            source.Stop();
        }
        base.StopSound();
    }

    protected override void OnFrame()
    {
        FollowSource();
        base.OnFrame();
    }

    void FollowSource()
    {
        if (source != null && !IsWaitingToStart) IsPlaying = source.IsPlaying;
    }
}
