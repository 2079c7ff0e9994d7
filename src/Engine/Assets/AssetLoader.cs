namespace Engine;

/// <summary>Makes one kind of asset from files with certain extensions.</summary>
sealed class AssetLoader(Type kind, Func<ContentFile, object> load, string[] extensions)
{
    public Type Kind => kind;

    public object Load(ContentFile file) => load(file);

    public bool Fits(ContentFile file, Type wanted) =>
        wanted.IsAssignableFrom(kind) && (extensions.Length == 0 || extensions.Contains(file.Extension, StringComparer.OrdinalIgnoreCase));
}
