/// <summary>Only <see cref="LoopSubitem"/> makes a sound loop.</summary>
public enum SoundLoopMode { DoNotLoop = 0, LoopSubitem = 1, LoopSequence = 2 }

/// <summary>How a play of an item with several variants chooses among them.</summary>
public enum SoundPickSubItemMode { Disabled = 0, Random = 1, RandomNotSameTwice = 2, Sequence = 3, Simultaneously = 4 }

/// <summary>Where a variant's sound comes from, which decides the kind of sound object that plays it.</summary>
public enum SoundClipType { Unknown = 0, Clip = 1, StreamingClip = 2, Native = 3 }
