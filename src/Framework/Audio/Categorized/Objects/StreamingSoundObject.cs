using Engine.Sound;

/// <summary>A sound object whose clip comes from the <see cref="StreamingAudioBuffer"/>. It counts as paused until then.</summary>
public class StreamingSoundObject : SingleSoundObject
{
    /// <summary>Counts this object's plays, so that the answer to an earlier one can be told from the present one's.</summary>
    int playNumber;

    public override void Play(float delay, float fadeIn = 0)
    {
        if (SubItem is not { clipref: { } link } subItem || SoundsManager.InstanceIfExist is not { } manager) return;
        if (!BeginWaiting(isHeld: true)) return;
        int request = ++playNumber;
        manager.StreamingAudioBuffer.LoadClip(link.Name, link.FullPath, subItem.AndroidIsStreaming, OnLoaded);

        void OnLoaded(SoundClip? clip)
        {
            if (this == null || request != playNumber || !IsWaitingToStart) return;
            if (clip == null)
            {
                CustomDebug.LogWarning($"Loaded audio clip is null. Name : {link.Name}");
                Stop();
                return;
            }
            Source.Clip = clip;
            StartAfter(delay, fadeIn);
        }
    }

    /// <summary>Calls <see cref="SoundObject.Callback"/> when it answers true.</summary>
    public override bool IsFinish()
    {
        if (!base.IsFinish()) return false;
        Callback?.Invoke();
        return true;
    }
}
