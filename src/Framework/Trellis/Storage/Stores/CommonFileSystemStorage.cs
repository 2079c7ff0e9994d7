namespace Modules.Trellis;

/// <summary>The platform's file system. The scopes' folders are those of the running host's storage service.</summary>
public class CommonFileSystemStorage : IFileSystemStorage, IHierarchicalFileSystemStorage
{
    public virtual string GetRootPath(StorageScope scope) => AppHost.Required.StorageService.GetScopeLocation(scope);

    public virtual bool FileExists(string path) => File.Exists(path);

    /// <summary>Writes through to the disk, so that after a power cut a renamed file is never there without its content.</summary>
    public virtual Stream CreateFile(string path) => new FileStream(path,
        new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Options = FileOptions.WriteThrough });

    public virtual Stream OpenFile(string path) => File.OpenRead(path);

    public virtual void DeleteFile(string path)
    {
        // File.Delete throws where the folder is missing too.
        if (File.Exists(path)) File.Delete(path);
    }

    public virtual void CopyFile(string source, string destination) => File.Copy(source, destination);

    public virtual void MoveFile(string source, string destination) => File.Move(source, destination);

    public virtual bool DirectoryExists(string path) => Directory.Exists(path);

    public virtual void CreateDirectory(string path) => Directory.CreateDirectory(path);

    public virtual void DeleteDirectory(string path) => Directory.Delete(path, recursive: true);
}
