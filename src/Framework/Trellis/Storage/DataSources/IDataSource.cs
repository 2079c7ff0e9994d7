namespace Modules.Trellis;

/// <summary>Loads one model from its place and writes it back. Failures of files and formats are logged, not thrown.</summary>
public interface IDataSource
{
    string Identifier { get; }

    /// <summary>Null until <see cref="Load"/>, and after <see cref="Close"/>.</summary>
    DataModel? DataModel { get; }

    Type DataModelType { get; }
    bool IsLoaded { get; }

    /// <summary>Whether anything is stored.</summary>
    bool IsExists { get; }

    /// <summary>Reads the model unless it is loaded; where nothing readable is stored, makes a fresh one.</summary>
    void Load();

    /// <returns>False if the write failed, or no model is loaded.</returns>
    bool Save();

    /// <summary>Deletes what is stored. A loaded model stays loaded.</summary>
    void Delete();

    void Close(bool save = true);
}

public interface IDataSource<out T> : IDataSource where T : DataModel
{
    new T? DataModel { get; }
}
