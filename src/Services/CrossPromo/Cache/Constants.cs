namespace Modules.CrossPromo;

/// <summary>The times and file names of the media cache.</summary>
public static class Constants
{
    /// <summary>Days until a file is revalidated.</summary>
    public const int FileExpirationTime = 2;

    /// <summary>Days without a request after which a file is purged.</summary>
    public const int FileInUseTimeThreshold = 5;

    /// <summary>Minutes between saves of the index that aren't forced.</summary>
    public const int AutoSaveInterval = 5;

    public const string TempDirectoryName = "temp", DataDirectoryName = "data", ContextFileName = "context.json";
}
