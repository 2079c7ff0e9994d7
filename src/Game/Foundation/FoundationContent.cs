using Engine;

/// <summary>Kinds of files that the game foundation reads.</summary>
sealed class FoundationContent : ContentModule
{
    public override void Register() => Assets.AddLoader(file =>
    {
        var container = new StoredBytesContainer { Name = file.Name };
        container.SetData([.. file.ReadBytes()]);
        return container;
    }, ".bytes");
}
