/*
 * Keeps at most one model in memory and moves it to and from a store that subclasses supply. Load
 * takes the object from LoadDataModel, or a fresh model, and passes it through Prepare; Save runs
 * the model's hook and hands it to SaveDataModel; Close drops it. The static Try methods let a
 * subclass offer one serializer as either kind in turn and learn whether it fitted. Exceptions
 * from a serializer pass through them, for the subclass to catch.
 */
using System.Text;
using Engine;
using Modules.Trellis.Serialization;

namespace Modules.Trellis;

/// <summary>Base of data sources: holds the model, and bridges between serializers and stores of streams or of texts.</summary>
/// <param name="identifier">The simple name of T when null or empty.</param>
public abstract class DataSource<T>(string? identifier) : IDataSource<T> where T : DataModel, new()
{
    static readonly UTF8Encoding encoding = new(encoderShouldEmitUTF8Identifier: false);

    public virtual T? DataModel { get; private set; }

    public virtual string Identifier { get; } = DataSourceUtilities.IdentifierOrDefault<T>(identifier);

    DataModel? IDataSource.DataModel => DataModel;

    public virtual Type DataModelType => typeof(T);

    public virtual bool IsLoaded => DataModel != null;

    public abstract bool IsExists { get; }

    public virtual void Load()
    {
        if (IsLoaded) return;
        // A fresh model goes through Prepare too, so OnAfterLoad runs in both cases. The hook runs
        // before the two assignments below: the source still counts as not loaded, and if the hook
        // throws, it stays so and a later Load starts over.
        var model = Prepare(LoadDataModel() ?? new T())!;
        model.DataSource = this;
        DataModel = model;
    }

    public virtual bool Save()
    {
        if (DataModel is not { } model) return false;
        // An exception from this hook reaches the caller of Save, and nothing is written.
        model.OnBeforeSave();
        return SaveDataModel(model);
    }

    public abstract void Delete();

    public virtual void Close(bool save = true)
    {
        if (save) Save();
        // The model keeps its DataSource reference. DataModelSingleton compares that source's
        // DataModel with the model it holds, and so notices the unload.
        DataModel = null;
    }

    /// <summary>Null where nothing readable is stored.</summary>
    protected abstract object? LoadDataModel();

    protected abstract bool SaveDataModel(T model);

    /// <summary>Checks the type of what was read, and runs its hook. Null stays null.</summary>
    protected static T? Prepare(object? data)
    {
        if (data == null) return null;
        var model = data as T ?? throw new InvalidCastException(
            $"The type if data '{data.GetType()}' doesn't match expected type of data model '{typeof(T)}'");
        model.OnAfterLoad();
        return model;
    }

    protected static void LogFailure(string message, Exception error)
    {
        Log.Error(message);
        Log.Exception(error);
    }

    // Each of the following returns false, and does nothing, if the serializer is not of the kind after "As".

    protected static bool TrySerializeAsStream(ISerializer serializer, object model, Stream stream)
    {
        if (serializer is not IStreamSerializer streamSerializer) return false;
        streamSerializer.Serialize(stream, model);
        return true;
    }

    protected static bool TrySerializeAsString(ISerializer serializer, object model, Stream stream)
    {
        if (!TrySerializeAsString(serializer, model, out string text)) return false;
        // Disposing the writer flushes the text and also closes the caller's stream, so nothing
        // can be written to it afterwards.
        using var writer = new StreamWriter(stream, encoding);
        writer.Write(text);
        return true;
    }

    /// <param name="text">The bytes in Base64.</param>
    protected static bool TrySerializeAsStream(ISerializer serializer, object model, out string text)
    {
        var buffer = new MemoryStream();
        bool isSupported = TrySerializeAsStream(serializer, model, buffer);
        text = Convert.ToBase64String(buffer.ToArray());
        return isSupported;
    }

    protected static bool TrySerializeAsString(ISerializer serializer, object model, out string text)
    {
        text = (serializer as IStringSerializer)?.Serialize(model) ?? "";
        return serializer is IStringSerializer;
    }

    protected static bool TryDeserializeAsStream(ISerializer serializer, Stream stream, Type type, out object? model)
    {
        // True with a null model means that the serializer fitted but gave null; false means that
        // it was not asked.
        model = (serializer as IStreamSerializer)?.Deserialize(stream, type);
        return serializer is IStreamSerializer;
    }

    protected static bool TryDeserializeAsString(ISerializer serializer, Stream stream, Type type, out object? model)
    {
        model = null;
        if (serializer is not IStringSerializer) return false;
        using var reader = new StreamReader(stream, encoding);
        return TryDeserializeAsString(serializer, reader.ReadToEnd(), type, out model);
    }

    /// <param name="text">The bytes in Base64.</param>
    protected static bool TryDeserializeAsStream(ISerializer serializer, string text, Type type, out object? model)
    {
        model = null;
        // The kind is checked before the Base64 is decoded, since the plain text of a string
        // serializer could throw a FormatException there. The text AQID, for example, decodes to
        // the bytes 1, 2 and 3.
        return serializer is IStreamSerializer
            && TryDeserializeAsStream(serializer, new MemoryStream(Convert.FromBase64String(text)), type, out model);
    }

    protected static bool TryDeserializeAsString(ISerializer serializer, string text, Type type, out object? model)
    {
        model = (serializer as IStringSerializer)?.Deserialize(text, type);
        return serializer is IStringSerializer;
    }
}
