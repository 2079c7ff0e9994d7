using Engine;

namespace Modules.Sound;

/// <summary>
/// The playing sounds of a <see cref="SoundManager"/>, oldest first, overall and by key. Stopping a sound only queues it;
/// <see cref="Update"/> removes and destroys it.
/// </summary>
sealed class ActiveSounds
{
    readonly List<AudioSourceWrapper> sounds = [];
    readonly List<AudioSourceWrapper> soundsToRemove = [];
    readonly Dictionary<string, List<AudioSourceWrapper>> soundsByKey = [];

    /// <summary>Enumerates all entries, including those destroyed from outside since the last update.</summary>
    public List<AudioSourceWrapper>.Enumerator GetEnumerator() => sounds.GetEnumerator();

    public void Add(string key, AudioSourceWrapper wrapper)
    {
        sounds.Add(wrapper);
        if (soundsByKey.TryGetValue(key, out var ofKey)) ofKey.Add(wrapper);
        else soundsByKey.Add(key, [wrapper]);
    }

    /// <summary>Queues a sound for removal; false if it isn't active.</summary>
    public bool Stop(AudioSourceWrapper? wrapper)
    {
        if (wrapper == null || !sounds.Contains(wrapper)) return false;
        soundsToRemove.Add(wrapper);
        return true;
    }

    /// <summary>Stops the newest sound if one more would exceed the limit.</summary>
    public void EnforceLimit(int limit) => StopNewestAtLimit(sounds, limit);

    /// <summary>Stops the key's newest sound if one more would exceed the limit; null for no limit.</summary>
    public void EnforceLimit(string key, int? limit)
    {
        if (!soundsByKey.TryGetValue(key, out var ofKey)) return;
        ofKey.RemoveAll(static wrapper => wrapper == null || !wrapper.IsValid);
        if (limit != null) StopNewestAtLimit(ofKey, limit.Value);
    }

    /// <summary>Removes the sounds that have finished or were stopped: calls their finish callbacks and destroys them.</summary>
    public void Update(float deltaTime)
    {
        sounds.RemoveAll(static wrapper => wrapper == null);
        foreach (var wrapper in sounds)
        {
            wrapper.CustomUpdate(deltaTime);
            if (wrapper.IsDone) soundsToRemove.Add(wrapper);
        }
        // Callbacks may stop and start sounds, so both lists can grow meanwhile.
        for (int i = 0; i < soundsToRemove.Count; i++) Remove(soundsToRemove[i]);
        soundsToRemove.Clear();
    }

    /// <summary>Sounds queued for removal don't count: after stopping all, a second new sound would otherwise evict the first.</summary>
    void StopNewestAtLimit(List<AudioSourceWrapper> candidates, int limit)
    {
        AudioSourceWrapper? newest = null;
        int count = 0;
        foreach (var wrapper in candidates)
        {
            if (wrapper == null || soundsToRemove.Contains(wrapper)) continue;
            newest = wrapper;
            count++;
        }
        if (count >= limit) Stop(newest);
    }

    void Remove(AudioSourceWrapper wrapper)
    {
        if (wrapper == null || !sounds.Remove(wrapper)) return;
        try
        {
            wrapper.FinishPlayCallback?.Invoke(wrapper);
        }
        catch (Exception error)
        {
            Log.Exception(error, wrapper);
        }
        EngineObject.Destroy(wrapper.SceneObject);
    }
}
