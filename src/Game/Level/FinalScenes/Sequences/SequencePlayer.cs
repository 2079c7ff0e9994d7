using Engine;
using Engine.Animation;
using Faces.Timeline;

namespace Gameplay;

/// <summary>Player of a <see cref="SequenceAsset"/>, which it plays once.</summary>
public sealed class SequencePlayer : Component
{
    [Authored] public SequenceAsset sequence = null!;

    /// <summary>The bindings by output name: animators for movement tracks, face controllers for face tracks.</summary>
    [Authored] public Dictionary<string, Component> outputs = [];

    readonly List<(string Output, FaceClip Clip, FaceBehaviour Playable)> faces = [];

    float time;
    bool isPlaying;

    /// <summary>Raised with the name of each signal as its time passes.</summary>
    public event Action<string>? Signalled;

    public void Play()
    {
        time = 0;
        isPlaying = true;
        faces.Clear();
        foreach (var track in sequence.Faces)
            foreach (var clip in track.Clips) faces.Add((track.Name, clip, clip.CreatePlayable()));
    }

    /// <summary>Binds an actor to an output; false if no track has that name.</summary>
    public bool Bind(string output, Component actor)
    {
        bool isKnown = sequence.Movements.Exists(track => track.Name == output) || sequence.Faces.Exists(track => track.Name == output);
        if (!isKnown) return false;
        outputs[output] = actor;
        return true;
    }

    protected override void OnFrame()
    {
        if (!isPlaying) return;
        float before = time;
        time += Time.Delta;
        foreach (var track in sequence.Movements)
            if (outputs.GetValueOrDefault(track.Name) is Animator actor)
                foreach (var cue in track.Triggers) if (IsDue(cue)) actor.SetTrigger(cue.Name);
        foreach (var (output, clip, playable) in faces)
            if (clip.IsActiveAt(time)) playable.ProcessFrame(outputs.GetValueOrDefault(output));
        foreach (var cue in sequence.Signals) if (IsDue(cue)) Signalled?.Invoke(cue.Name);

        bool IsDue(SequenceCue cue) => cue.At >= before && cue.At < time;
    }
}
