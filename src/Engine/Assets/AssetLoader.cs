namespace Engine;

/// <summary>A loader for one asset type from files with certain extensions; an empty list accepts any extension.</summary>
sealed class AssetLoader(Type kind, Func<ContentFile, object> load, string[] extensions)
{
    public Type Kind => kind;

    public object Load(ContentFile file) => load(file);

    public bool Accepts(ContentFile file, Type wanted) =>
        wanted.IsAssignableFrom(kind) && (extensions.Length == 0 || extensions.Contains(file.Extension, StringComparer.OrdinalIgnoreCase));
}
