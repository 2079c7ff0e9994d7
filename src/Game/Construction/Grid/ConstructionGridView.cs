using Engine;
using Engine.Rendering;

namespace Gameplay.Construction;

/// <summary>The grid that shows where the player may build: dots and dashes on a dark veil. Waves run through it.</summary>
public sealed class ConstructionGridView : Component
{
    const int DOT_SEGMENTS = 16;
    const float LINE_WIDTH = .045f, DOT_RADIUS = LINE_WIDTH * 1.75f, LINE_SEG_LENGTH = .175f, LINE_SEG_STEP = .05f;

    /// <summary>In the plane of the level: the camera looks down on it, and would see a grid behind it higher up.</summary>
    const float GRID_Z = 0;

    /// <summary>The visible radius in world units: while hidden, at the start of the first fade-in, and at its end.</summary>
    const float HiddenRange = -1, FirstRange = 1, FullRange = 100;

    /// <summary>How fast that radius grows, in units per real second.</summary>
    const float FadeSpeed = 7;

    static readonly Color LINES_COLOR = Color.White.WithAlpha(.5f), DOTS_COLOR = Color.White.WithAlpha(.75f);

    Material material = null!;
    float shownValue = HiddenRange;
    bool isShown, firstShown = true, waveStep;

    /// <summary>Called on the template: creates a hidden view of the cells between two corners.</summary>
    public ConstructionGridView Create(Transform parent, ConstructionGrid grid, Cell cornerA, Cell cornerB)
    {
        var view = Instantiate(this, parent);
        view.Init(grid, cornerA, cornerB);
        return view;
    }

    /// <summary>Shows the grid. The first time it fades in from its centre.</summary>
    public void Show()
    {
        if (isShown) return;
        isShown = true;
        shownValue = firstShown ? FirstRange : FullRange;
        firstShown = false;
        UpdateVisual();
    }

    public void Hide()
    {
        if (!isShown) return;
        isShown = false;
        shownValue = HiddenRange;
        UpdateVisual();
    }

    /// <summary>Starts a wave that pushes the grid away from a point, or pulls it. The shader shows the last two.</summary>
    public void OnBlockPlaced(Vector3 worldCoords, bool waveSign)
    {
        material.SetVector(waveStep ? "_Wave1" : "_Wave2", new(worldCoords.X, worldCoords.Y, waveSign ? 1 : -1, (float)Time.Real));
        waveStep = !waveStep;
    }

    protected override void OnFrame()
    {
        if (isShown) UpdateVisual();
    }

    public void Init(ConstructionGrid grid, Cell cornerA, Cell cornerB)
    {
        Cell low = new(Math.Min(cornerA.X, cornerB.X), Math.Min(cornerA.Y, cornerB.Y)),
            high = new(Math.Max(cornerA.X, cornerB.X), Math.Max(cornerA.Y, cornerB.Y));
        var renderer = GetComponent<MeshRenderer>()!;
        renderer.Mesh = BuildMesh(grid, low, high).GetMesh();
        material = renderer.OwnMaterial;
        var center = (grid.GridToWorld(low) + grid.GridToWorld(high)) / 2;
        material.SetVector("_FadingCenter", new(center, GRID_Z, 0));
        UpdateVisual();
    }

    static MeshBlank BuildMesh(ConstructionGrid grid, Cell low, Cell high)
    {
        var dot = MeshBlankHelpers.CreateCircle(new(0, 0, GRID_Z), DOT_RADIUS, DOT_SEGMENTS, Vector3.Zero, DOTS_COLOR);
        var horizontal = GetLine(grid.CellWidth, Vector3.UnitX);
        var vertical = GetLine(grid.CellHeight, Vector3.UnitY);
        var mesh = GridVeil.Around(grid.GridToWorld(low), grid.GridToWorld(high));
        for (int x = low.X; x <= high.X; x++)
            for (int y = low.Y; y <= high.Y; y++)
            {
                var at = new Vector3(grid.GridToWorld(new(x, y)), 0);
                dot.ResetNormals(at);
                mesh.Add(dot, at);
                if (x < high.X) mesh.Add(horizontal, at, at);
                if (y < high.Y) mesh.Add(vertical, at, at);
            }
        return mesh;
    }

    /// <summary>The dashes from one dot to the next. The normals of each hold its centre, for the shader.</summary>
    static MeshBlank GetLine(float length, Vector3 direction)
    {
        float free = length - 2 * DOT_RADIUS - LINE_SEG_STEP;
        int count = (int)MathF.Round(free / (LINE_SEG_STEP + LINE_SEG_LENGTH));
        float dash = free / count - LINE_SEG_STEP;
        var size = direction * dash + (Vector3.One - direction - Vector3.UnitZ) * LINE_WIDTH;
        var rect = MeshBlankHelpers.CreateRect(default, size, Vector3.Zero, LINES_COLOR);
        var line = new MeshBlank(needNormals: true, needColors: true);
        for (int i = 0; i < count; i++)
        {
            var at = direction * (DOT_RADIUS + LINE_SEG_STEP + dash / 2 + i * (dash + LINE_SEG_STEP)) + new Vector3(0, 0, GRID_Z);
            line.Add(rect, at, at);
        }
        return line;
    }

    void UpdateVisual()
    {
        if (isShown) shownValue = MathF.Min(shownValue + Time.UnscaledDelta * FadeSpeed, FullRange);
        material.SetFloat("_FadingRange", shownValue);
        material.SetFloat("_SystemTime", (float)Time.Real);
        SceneObject.SetActive(isShown);
    }
}
