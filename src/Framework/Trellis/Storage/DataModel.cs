using Newtonsoft.Json;

namespace Modules.Trellis;

/// <summary>Base of the objects that a data source loads and saves. A model class needs a public constructor without arguments.</summary>
public abstract class DataModel
{
    /// <summary>The source that loaded this model; null for one that was never attached.</summary>
    [JsonIgnore]
    public IDataSource? DataSource { get; set; }

    /// <summary>Called after the model was read or created.</summary>
    public virtual void OnAfterLoad() { }

    /// <summary>Called before the model is written.</summary>
    public virtual void OnBeforeSave() { }

    /// <returns>False if the write failed, or there is no data source.</returns>
    public bool Save() => DataSource?.Save() ?? false;

    /// <summary>Saves the model and unloads it from its source.</summary>
    public virtual void Close() => DataSource?.Close();
}
