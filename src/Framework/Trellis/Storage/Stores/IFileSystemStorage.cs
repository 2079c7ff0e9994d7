namespace Modules.Trellis;

public interface IFileSystemStorage
{
    string GetRootPath(StorageScope scope);
    bool FileExists(string path);

    /// <summary>Creates or truncates a file, for writing.</summary>
    Stream CreateFile(string path);

    /// <summary>Opens a file for reading.</summary>
    Stream OpenFile(string path);

    /// <summary>A missing file is no error.</summary>
    void DeleteFile(string path);

    void CopyFile(string source, string destination);

    /// <summary>Fails if the destination exists.</summary>
    void MoveFile(string source, string destination);
}

/// <summary>What a file storage with folders has besides.</summary>
public interface IHierarchicalFileSystemStorage
{
    bool DirectoryExists(string path);
    void CreateDirectory(string path);

    /// <summary>Deletes a folder with everything in it.</summary>
    void DeleteDirectory(string path);
}
