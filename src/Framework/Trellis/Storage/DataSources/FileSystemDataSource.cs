/*
 * Stores a model in a file and, in backup mode, replaces that file in steps that leave a readable
 * save at each point. A save writes the temporary file, turns the actual file into the backup, and
 * renames the temporary file to the actual one. A load tries the actual file first and then the
 * backup. Load and Save turn errors into log entries and a null or false, while Read lets them
 * through, so that IsDamaged can tell bad content from a failing file system.
 */
using Engine;
using Modules.Trellis.Serialization;
using static System.IO.Path;

namespace Modules.Trellis;

public enum DataSourceFileKind { Actual = 0, Backup = 1, Temp = 2 }

public enum DataSourceBackupMode
{
    /// <summary>Writes the actual file in place.</summary>
    Disabled = 0,

    /// <summary>Writes a temporary file, then renames: whenever the process dies, the last finished save can be read.</summary>
    KeepPreviousCopy = 1,
}

/// <summary>A model in a file, by default with the previous save as a backup.</summary>
public class FileSystemDataSource<T> : DataSource<T> where T : DataModel, new()
{
    /// <summary>
    /// Filled by the first GetAbsolutePath and then kept, so the storage is asked for its root
    /// folder once at most, and not during construction.
    /// </summary>
    string? absolutePath;

    /// <param name="path">Relative to the scope's folder, or rooted; then the scope is ignored.</param>
    public FileSystemDataSource(string? identifier, string path, IFileSystemStorage storage, ISerializer serializer,
        StorageScope scope = StorageScope.Roaming, DataSourceBackupMode backupMode = DataSourceBackupMode.KeepPreviousCopy)
        : base(identifier)
    {
        Path = string.IsNullOrWhiteSpace(path) ? throw new ArgumentNullException(nameof(path)) : path;
        Storage = storage ?? throw new ArgumentNullException(nameof(storage));
        Serializer = serializer ?? throw new ArgumentNullException(nameof(serializer));
        Scope = IsPathRooted(path) ? StorageScope.Undefined : scope;
        BackupMode = backupMode;
    }

    public FileSystemDataSource(string path, IFileSystemStorage storage, ISerializer serializer,
        StorageScope scope = StorageScope.Roaming, DataSourceBackupMode backupMode = DataSourceBackupMode.KeepPreviousCopy)
        : this(null, path, storage, serializer, scope, backupMode) { }

    public string Path { get; }
    public StorageScope Scope { get; }
    public DataSourceBackupMode BackupMode { get; }
    public ISerializer Serializer { get; }
    public IFileSystemStorage Storage { get; }

    /// <summary>
    /// A temporary file doesn't count, because it may be half written and a load doesn't read it.
    /// The backup alone is enough: that is the state between the two renames of a save.
    /// </summary>
    public override bool IsExists => KeepsBackup() && Exists(DataSourceFileKind.Backup) || Exists(DataSourceFileKind.Actual);

    string ActualPath => GetAbsolutePath(DataSourceFileKind.Actual);
    string BackupPath => GetAbsolutePath(DataSourceFileKind.Backup);
    string TempPath => GetAbsolutePath(DataSourceFileKind.Temp);

    public string GetAbsolutePath(DataSourceFileKind kind = DataSourceFileKind.Actual)
    {
        absolutePath ??= Scope == StorageScope.Undefined ? Path : Combine(Storage.GetRootPath(Scope), Path);
        // Without backups each kind means the actual file, so Exists, Peek and Delete then act on
        // that one file whatever kind they are given.
        if (BackupMode == DataSourceBackupMode.Disabled || kind == DataSourceFileKind.Actual) return absolutePath;
        string suffix = kind switch
        {
            DataSourceFileKind.Backup => "bak",
            DataSourceFileKind.Temp => "tmp",
            _ => throw new NotSupportedException($"File kind '{kind}' is not supported."),
        };
        // The suffix goes before the extension: Player.dat gives Player_bak.dat and
        // Player_tmp.dat. They lie in the same folder, so promoting a file only changes its name.
        string name = $"{GetFileNameWithoutExtension(absolutePath)}_{suffix}{GetExtension(absolutePath)}";
        return Combine(GetDirectoryName(absolutePath)!, name);
    }

    public bool Exists(DataSourceFileKind kind) => Storage.FileExists(GetAbsolutePath(kind));

    /// <summary>Reads one file into a model that this source doesn't hold. Null if there is nothing to read.</summary>
    public T? Peek(DataSourceFileKind kind = DataSourceFileKind.Actual) => Prepare(Load(GetAbsolutePath(kind)));

    public override void Delete()
    {
        if (!KeepsBackup())
        {
            Delete(DataSourceFileKind.Actual);
            return;
        }
        // After a finished save there is no temporary file, so the storage's DeleteFile has to
        // accept a missing file.
        Delete(DataSourceFileKind.Temp);
        Delete(DataSourceFileKind.Actual);
        Delete(DataSourceFileKind.Backup);
    }

    public void Delete(DataSourceFileKind kind) => Storage.DeleteFile(GetAbsolutePath(kind));

    /// <summary>
    /// The backup is read if the actual file is missing or unreadable. If both give null, the base
    /// class makes a fresh model.
    /// </summary>
    protected override object? LoadDataModel() => KeepsBackup() ? Load(ActualPath) ?? Load(BackupPath) : Load(ActualPath);

    /// <summary>
    /// The older files are touched only after the temporary file was written completely; a failed
    /// write leaves both as they were.
    /// </summary>
    protected override bool SaveDataModel(T model) => KeepsBackup() ? Save(TempPath, model) && PromoteTempFile() : Save(ActualPath, model);

    /// <summary>Reads one file. Null if it is missing, or, with errors in the log, unreadable.</summary>
    protected object? Load(string path)
    {
        if (!Storage.FileExists(path)) return null;
        try
        {
            return Read(path);
        }
        catch (Exception error)
        {
            string failure = IsFileError(error) ? "Failed to load file" : "Failed to deserialize object from file";
            LogFailure($"{failure} '{path}'. See below for details.", error);
            return null;
        }
    }

    /// <summary>Writes one file. False, with errors in the log, if that fails.</summary>
    protected bool Save(string path, object data)
    {
        try
        {
            if (Storage is IHierarchicalFileSystemStorage folders && GetDirectoryName(path) is { Length: > 0 } folder
                && !folders.DirectoryExists(folder)) folders.CreateDirectory(folder);
            // Disposed inside the try, so an error while flushing also ends as false. The file is
            // closed before the method returns, and PromoteTempFile can then move it.
            using var stream = Storage.CreateFile(path);
            // Read tries the two kinds in the same order. The orders must match, or a serializer
            // of both kinds would read a format that it didn't write.
            if (TrySerializeAsStream(Serializer, data, stream) || TrySerializeAsString(Serializer, data, stream)) return true;
            LogUnsupportedSerializer();
        }
        catch (Exception error)
        {
            LogSaveFailure(path, error);
        }
        return false;
    }

    object? Read(string path)
    {
        using var stream = Storage.OpenFile(path);
        if (!TryDeserializeAsStream(Serializer, stream, typeof(T), out object? data)
            && !TryDeserializeAsString(Serializer, stream, typeof(T), out data)) LogUnsupportedSerializer();
        return data;
    }

    bool PromoteTempFile()
    {
        try
        {
            // After saves 1, 2 and 3 the actual file holds 3 and the backup 2. If there is no
            // actual file, the backup stays as it is.
            if (Storage.FileExists(ActualPath)) RetireActualFile();
            Storage.MoveFile(TempPath, ActualPath);
            return true;
        }
        catch (Exception error) when (IsFileError(error))
        {
            LogSaveFailure(ActualPath, error);
            return false;
        }
    }

    /// <summary>The actual file becomes the backup, unless it is damaged: then the backup is the only good copy, and stays.</summary>
    void RetireActualFile()
    {
        // Reads and deserializes the whole previous file, so each save over an existing file costs
        // a load as well.
        if (IsDamaged(ActualPath))
        {
            Storage.DeleteFile(ActualPath);
            return;
        }
        // Frees the name for the move. Until that is done, the actual file, just found readable,
        // is the good copy.
        Storage.DeleteFile(BackupPath);
        Storage.MoveFile(ActualPath, BackupPath);
    }

    bool IsDamaged(string path)
    {
        try
        {
            // An error of the file system, such as a denied access, says nothing about the
            // content. It passes through to PromoteTempFile, which logs it and reports a failed
            // save before either older file was changed.
            return Read(path) == null;
        }
        catch (Exception error) when (!IsFileError(error))
        {
            return true;
        }
    }

    bool KeepsBackup() => BackupMode switch
    {
        DataSourceBackupMode.Disabled => false,
        DataSourceBackupMode.KeepPreviousCopy => true,
        _ => throw new NotSupportedException($"Backup mode '{BackupMode}' is not supported."),
    };

    void LogUnsupportedSerializer() => Log.Error($"Unsupported serializer type: {Serializer.GetType().FullName}");

    static void LogSaveFailure(string path, Exception error)
    {
        string failure = IsFileError(error) ? "Failed to save file" : "Failed to serialize object to file";
        LogFailure($"{failure} '{path}'. See below for details.", error);
    }

    /// <summary>A file that ends too early is damaged data, not a failure of the file system.</summary>
    static bool IsFileError(Exception error) => error is IOException and not EndOfStreamException or UnauthorizedAccessException;
}
