namespace Engine;

/// <summary>A problem with the save file that the player should be told of.</summary>
public enum SaveProblem
{
    None,

    /// <summary>The file was damaged or missing, and the previous one was read.</summary>
    Restored,

    /// <summary>There were only damaged files; the game begins anew.</summary>
    Lost,

    /// <summary>A file can't be opened. It may be good, so nothing is written during this run.</summary>
    Unreadable,

    /// <summary>The folder can't be written. Writing is tried again every few seconds.</summary>
    Unwritable,
}
