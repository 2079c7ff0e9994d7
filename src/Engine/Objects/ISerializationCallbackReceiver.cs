namespace Engine;

/// <summary>A plain <see cref="AuthoredAttribute"/> class with a stored form and a working form. Copying calls both hooks.</summary>
public interface ISerializationCallbackReceiver
{
    /// <summary>Called on the original, to bring its stored fields up to date.</summary>
    void OnBeforeSerialize();

    /// <summary>Called on the copy, to rebuild its working state from the stored fields.</summary>
    void OnAfterDeserialize();
}
