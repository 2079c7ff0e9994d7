using Engine;
using Faces.Timeline;

namespace Gameplay;

/// <summary>A scene written down: who moves, with which face, and what happens when. Times are seconds from its start.</summary>
public sealed class SequenceAsset : SettingsAsset
{
    public List<SequenceTrack> Movements = [];
    public List<FaceTrack> Faces = [];
    public List<SequenceCue> Signals = [];
}

/// <summary>The movements of one actor, by the triggers of his animator.</summary>
public sealed class SequenceTrack
{
    /// <summary>The output that stands for the actor.</summary>
    public string Name = "";
    public List<SequenceCue> Triggers = [];
}

public sealed class SequenceCue
{
    public float At;
    public string Name = "";
}
