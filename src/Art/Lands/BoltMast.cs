using Engine;
using Engine.Rendering;

namespace Art;

/// <summary>
/// Holds a bolt above the road: a lattice mast at the very edge of a bank, where neither the rider hides it nor the window cuts
/// it off. A bolt over the edge sits on the mast itself; one over the gap hangs from a jib, with only air below it.
/// </summary>
static class BoltMast
{
    const float MastZ = -1.12f, HalfWidth = .15f, PanelHeight = .33f, JibHeadroom = 1.2f, StayReach = .9f;

    /// <summary>From the edge of the bank to the middle of the mast.</summary>
    const float Inland = .13f;

    static readonly Color steel = Palette.Metal.Lighter(.3f), cable = Palette.MetalDark.Darker();

    /// <summary>Builds what holds this bolt. Of several bolts on one mast, the highest builds it.</summary>
    public static void Build(MeshBuilder mesh, LevelSite site, Vector2 bolt)
    {
        float x = PlaceFor(site, bolt.X), inland = MathF.Sign(x - bolt.X), top = TopFor(site, bolt);
        if (site.IsOverGap(bolt.X)) Jib(mesh, bolt, new(x, top, MastZ));
        if (site.Bolts.Any(other => site.IsAboveRoad(other) && PlaceFor(site, other.X) == x && TopFor(site, other) > top)) return;

        var foot = new Vector3(x, site.RoadAt(x), MastZ);
        var head = foot with { Y = top };
        Lattice(mesh, foot, top - foot.Y);
        mesh.Paint(Palette.MetalDark).Box(.4f, .2f, .36f, .04f, foot + new Vector3(inland * .05f, .03f, 0));
        mesh.Paint(Palette.Gold).Box(.42f, .1f, .2f, .03f, head).Ball(head + new Vector3(0, .12f, 0), new(.08f));
        mesh.Paint(cable).Cord([head, foot + new Vector3(inland * StayReach, 0, 0)], .02f);
    }

    /// <summary>The x of the mast for a bolt: on the nearer side of the gap, and on the far one if in doubt.</summary>
    public static float PlaceFor(LevelSite site, float x)
    {
        foreach (var (from, to) in site.Gaps)
            if (x >= from && x <= to) return to - x <= x - from ? to + Inland : from - Inland;
        return x + Inland;
    }

    /// <summary>The tilt raises what stands behind the road; this is the height that appears level with the bolt.</summary>
    static float HookHeight(Vector2 bolt) => bolt.Y + new Lens().Tilt * MastZ;

    static float TopFor(LevelSite site, Vector2 bolt) => HookHeight(bolt) + (site.IsOverGap(bolt.X) ? JibHeadroom + .9f : .6f);

    static void Lattice(MeshBuilder mesh, Vector3 foot, float height)
    {
        mesh.Paint(steel);
        foreach (float side in (float[])[-HalfWidth, HalfWidth])
            mesh.Beam(foot + new Vector3(side, 0, 0), foot + new Vector3(side, height, 0), .075f, .1f, .02f);
        int panels = Math.Max(1, (int)MathF.Round(height / PanelHeight));
        mesh.Paint(Palette.Metal);
        for (int i = 0; i < panels; i++) mesh.Cord([Corner(i), Corner(i + 1)], .026f);

        Vector3 Corner(int i) => foot + new Vector3(i % 2 == 0 ? -HalfWidth : HalfWidth, height * i / panels, 0);
    }

    static void Jib(MeshBuilder mesh, Vector2 bolt, Vector3 head)
    {
        var hook = new Vector3(bolt.X, HookHeight(bolt), MastZ);
        float height = hook.Y + JibHeadroom;
        var tip = new Vector3(bolt.X + MathF.Sign(bolt.X - head.X) * .36f, height, MastZ);
        mesh.Paint(steel).Beam(head with { Y = height }, tip, .14f, .13f, .04f);
        mesh.Paint(cable).Cord([head, tip], .02f);
        foreach (float offset in (float[])[-.28f, .28f])
            mesh.Cord([new(bolt.X + offset, height, MastZ), hook + new Vector3(offset / 3, 0, 0)], .028f);
    }
}
