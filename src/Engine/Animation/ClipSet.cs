namespace Engine.Animation;

/// <summary>The clips of one file, by name and in the order of the file.</summary>
public sealed class ClipSet(IReadOnlyList<Clip> clips) : EngineObject
{
    public IReadOnlyList<Clip> Clips => clips;

    public Clip? Find(string name)
    {
        foreach (var clip in clips) if (clip.Name == name) return clip;
        return null;
    }
}
