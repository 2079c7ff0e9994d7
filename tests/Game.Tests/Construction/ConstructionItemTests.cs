using Engine;
using Gameplay.Construction;

namespace Game.Tests.Construction;

public sealed class ConstructionItemTests : WorldTest
{
    [Fact]
    public void AnItemIsSnappedAndStraightenedInWorldSpace()
    {
        var grid = new SceneObject("Grid").AddComponent<ConstructionGrid>(cells => cells.CellHeight = 2);
        var parent = new SceneObject("Parent").Transform;
        parent.LocalAngles = new(0, 0, 90);
        var ground = new SceneObject("Ground", parent).AddComponent<ConstructionGround>();
        Assert.Equal(new(0, 1), ground.LocalToWorldGridPoint(grid, new(2, 0)));

        ground.Transform.Position = new(2.6f, -2.9f, 4);
        ground.UpdateSnappingToGrid(grid);
        Assert.Equal(0, Vector3.Distance(new(3, -2, 0), ground.Transform.Position), .001f);
        ground.PreventRotation(x: true, y: true, z: false);
        Assert.Equal(1, ground.Transform.Right.Y, .001f);
        ground.PreventRotation(x: false, y: false, z: true);
        Assert.Equal(1, ground.Transform.Right.X, .001f);
        Assert.Equal(new(2, 0), grid.WorldToGrid(new Vector2(2.5f, -1)));
    }

    [Theory]
    [InlineData(1, 1f, 0)]
    [InlineData(2, 2f, 0)]
    [InlineData(3, 1.5f, 1)]
    [InlineData(7, null, 1)]
    public void APolylineHasAHeightOnlyBetweenItsEnds(float x, float? height, int segment) =>
        Assert.Equal((height, segment), (ConstructionItem.GetMovingPathY([new(0, 0), new(2, 2), new(6, 0)], x, out int found), found));

    [Fact]
    public void TheInterpolationCoefficientCountsFromTheSmallerValue() =>
        Assert.Equal((.25f, 1.5f), (ConstructionUtils.GetInterpoationCoeff(6, 2, 3), ConstructionUtils.GetInterpoationCoeff(2, 6, 8)));

    [Fact]
    public void ACopiedComponentIsAddedOnceAndStaysOnItsOwnObject()
    {
        var original = new SceneObject("Original").AddComponent<ConstructionGrid>(grid => grid.CellWidth = 3);
        var destination = new SceneObject("Destination");
        var copy = ConstructionUtils.CopyComponent(original, destination);
        original.Enabled = false;
        Assert.Same(copy, ConstructionUtils.CopyComponent(original, destination));
        Assert.Equal((3, false, "Destination"), (copy.CellWidth, copy.Enabled, copy.Name));
        Assert.Same(destination, copy.SceneObject);
    }

    [Fact]
    public void AnAppendedMeshKeepsItsOwnTriangles()
    {
        var mesh = MeshBlankHelpers.CreateCircle(default, 1, 3, Vector3.UnitZ, color: null);
        mesh.Add(MeshBlankHelpers.CreateRect(default, new(2, 2, 0), Vector3.Zero, Color.White), new(5, 0, 0), Vector3.UnitX);
        Assert.Equal([0, 1, 3, 0, 2, 1, 0, 3, 2, 4, 5, 6, 4, 6, 7], mesh.Indices);
        Assert.Equal((new Vector3(4, 1, 0), Vector3.UnitX), (mesh.Vertices[4], mesh.Normals![4]));
        Assert.Null(mesh.Colors);
    }

    [Fact]
    public void InterpolatedVectorsKeepTheirComponentsApart()
    {
        Assert.Equal(new(1, 4), new InterpolatedValue.Vec2(new(0, 2), new(2, 6)).Get(.5f));
        Assert.Equal(new(2, 4, 6), new InterpolatedValue.Vec3(default, 0, new(1, 2, 3), 1, clamped: false).Get(2));
    }

    [Fact]
    public void AnInterpolatedRotationSortsItsEndsAndNeverPassesThem()
    {
        var rotation = new InterpolatedValue.Quat(Euler.FromAngles(0, 0, 80), 4, Quaternion.Identity, 2);
        Assert.Equal([0, 40, 80], new[] { 0, 3, 9 }.Select(step => MathF.Round(Euler.ToAngles(rotation.Get(step)).Z)));
    }
}
