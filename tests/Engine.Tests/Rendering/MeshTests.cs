/*
 * Covers how MeshBuilder turns shapes into vertices and how MeshShape runs its model function on
 * demand, keeps the result and builds again when it is outdated. The tests count builds or
 * triangles to see this from outside. Detail.IsHigh is shared by all shapes, so a test sets it
 * after the first build.
 */
using Engine.Rendering;

namespace Engine.Tests.Rendering;

public sealed class MeshTests : WorldTest
{
    [Fact]
    public void WhatIsModelledTowardsTheViewerLiesAtNegativeDepth()
    {
        var mesh = new MeshBuilder();
        mesh.Box(1, 2, .5f, .01f, new(0, 0, 3));
        var (low, high) = mesh.Build().Bounds;
        // A depth of .5 around 3 spans 2.75 to 3.25, and building negates it, which also swaps the
        // ends.
        Assert.Equal((-3.25f, -2.75f), (low.Z, high.Z));
    }

    [Fact]
    public void IdenticalVerticesAreShared()
    {
        var mesh = new MeshBuilder().Ball(0, 0, 0, 1).Build();
        // Unshared corners would give three vertices per triangle.
        Assert.True(mesh.Vertices.Length < mesh.Triangles);
    }

    [Fact]
    public void AModelThatThrowsIsLoggedOnceAndKeepsWhatItHad()
    {
        var mesh = new MeshShape(builder =>
        {
            // This triangle is added before the exception and has to survive it.
            builder.Triangle(default, Vector3.UnitX, Vector3.UnitY);
            throw new InvalidOperationException("Broken model.");
        });
        mesh.Prepare();
        Assert.Equal(1, mesh.Triangles);
        Assert.Contains("Broken model.", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData(false, false, 1)]
    [InlineData(true, false, 2)]
    [InlineData(false, true, 2)]
    public void AMeshWeldedAheadIsBuiltAgainOnlyAfterAReleaseOrAChangeOfDetail(bool isReleased, bool changesDetail, int expectedBuilds)
    {
        int builds = 0;
        var mesh = new MeshShape(builder =>
        {
            builds++;
            builder.Ball(0, 0, 0, 1);
        });
        Assert.Same(mesh.PrepareAhead(), mesh.PrepareAhead());
        if (isReleased) mesh.Release();
        if (changesDetail) Detail.IsHigh = false;

        // Reading Vertices triggers any build still due, so the builds are counted afterwards. The
        // expected mesh is made at the current detail, low in the third case.
        Assert.Equal(new MeshBuilder().Ball(0, 0, 0, 1).Build().Vertices, mesh.Vertices);
        Assert.Equal(expectedBuilds, builds);
    }

    [Fact]
    public void MeshesFollowTheDetailLevel()
    {
        var mesh = new MeshShape(builder => builder.Ball(0, 0, 0, 1));
        int fine = mesh.Triangles;
        Detail.IsHigh = false;
        Assert.True(mesh.Triangles < fine);
    }
}
