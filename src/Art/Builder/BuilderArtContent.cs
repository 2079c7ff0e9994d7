using Engine;
using Engine.Rendering;

namespace Art.Builder;

/// <summary>The registration of the assets that <see cref="BuilderArt"/> names.</summary>
sealed class BuilderArtContent : ContentModule
{
    public override void Register()
    {
        // One sprite for each name, so that what was painted ahead is what a screen shows. It has no pixels until they are read.
        var portraits = PortraitSubjects().ToDictionary(one => BuilderArt.Portraits + one.Name,
            one => new Sprite(new Portrait(one.Name, one.Build, one.IsPlan)) { PixelsPerUnit = Portrait.Size },
            StringComparer.OrdinalIgnoreCase);
        Assets.AddMany(() => portraits.Keys, portraits.GetValueOrDefault);

        Action<MeshBuilder>[] models = [Artifacts.Cup, Artifacts.MoonLantern, Artifacts.Compass, Artifacts.Acorn, Artifacts.LastCookie];
        foreach (var (i, model) in models.Index())
            RegisterOnLayer($"Trophies/{BuilderArt.TrophyType(i)}", root => TrophyStand.Trophy(root, model));

        Action<Transform>[] effects =
        [
            Effects.Spot, Effects.Switch, Effects.Get, Effects.Opening, Effects.Sparkle, Effects.Clear, Effects.Fuse, Effects.Salute,
            Effects.Finger,
        ];
        foreach (var effect in effects) RegisterOnLayer($"Builder/{effect.Method.Name}", root => effect(root.Transform));
    }

    static void RegisterOnLayer(string path, Action<SceneObject> build) => Assets.Register(path, root =>
    {
        build(root);
        root.SetLayer(BuilderArt.Layer);
    });

    static IEnumerable<(string Name, Action<Transform> Build, bool IsPlan)> PortraitSubjects()
    {
        foreach (var plot in Island.All.SelectMany(island => island.Plots))
        {
            foreach (var livery in Livery.All) yield return ($"{plot.Id}-{livery.Id}", root => plot.Build(root, livery), false);
            yield return ($"{plot.Id}-plan", root => plot.Build(root, Livery.Striped), true);
        }
        foreach (var set in Island.All.SelectMany(island => island.Decor))
            yield return (set.Id, root => root.Part("Look", mesh => set.Model(mesh, 0)), false);
    }
}
