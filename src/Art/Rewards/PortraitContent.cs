using Engine;
using Engine.Rendering;

namespace Art.Rewards;

/// <summary>
/// The portrait sprites of skins and transports, such as "portraits/skin_03". The showcase "portraits" bakes them from the
/// models.
/// </summary>
sealed class PortraitContent : ContentModule
{
    const string HowToBake = "Run: ./play --scene portraits --frames 3 --save content/portraits";

    static readonly PerWorld<Dictionary<Texture, Sprite>> known = new(() => []);

    public override void Register() => Assets.AddMany(static () => [], static path =>
        path.StartsWith("portraits/", StringComparison.OrdinalIgnoreCase) && Assets.Load<Texture>(path) is { } file ? Of(file) : null);

    public override void Check(ContentReport report)
    {
        var sources = Assets.Load<PortraitSources>($"portraits/{nameof(PortraitSources)}");
        foreach (string subject in PortraitSources.Subjects)
        {
            string portrait = PortraitSources.PortraitOf(subject);
            if (!Assets.Exists(portrait)) report.Add(portrait, $"\"{subject}\" has no portrait. {HowToBake}");
            else if (sources?.IsCurrent(subject) != true) report.Add(portrait, $"\"{subject}\" has changed. {HowToBake}");
        }
    }

    /// <summary>Creates a mipmapped sprite. Transparent pixels get the outline's colour, for clean filtered edges.</summary>
    static Sprite Of(Texture file)
    {
        if (known.Value.TryGetValue(file, out var sprite)) return sprite;
        byte[] pixels = file.Pixels.ToArray();
        for (int i = 0; i < pixels.Length; i += 4)
            if (pixels[i + 3] == 0) BitConverter.TryWriteBytes(pixels.AsSpan(i), Palette.Ink.WithAlpha(0).ToBytes());
        return known.Value[file] = new(new(file.Width, file.Height, pixels, file.Name) { HasMipmaps = true });
    }
}
