/*
 * Covers the defaults that a material takes from its shader, the private copy a renderer makes of
 * a shared material, and the rewording of shader compiler errors. Each test builds its own
 * materials, and the renderers are components of objects made on the spot.
 */
using Engine.Rendering;

namespace Engine.Tests.Rendering;

public sealed class MaterialTests : WorldTest
{
    [Fact]
    public void PropertiesHaveTheDefaultsOfTheirShader()
    {
        var material = new Material(Shader.Toy);
        Assert.Equal(Color.White, material.Color);
        Assert.Equal(Color.Green, material.GetColor("_ColorOverrideG"));
        Assert.Equal(new Vector4(0, 0, 1, 1), material.GetVector("_MainArea"));
        Assert.True(material.Has("_DisappearancePower"));
        Assert.False(material.Has("_TensionPower"));
        Assert.True(new Material(Shader.Block).Has("_TensionPower"));
    }

    [Fact]
    public void ARendererGetsACopyOfItsOwnOnce()
    {
        var shared = new Material(Shader.Toy);
        var a = Add();
        var b = Add();
        a.OwnMaterial.SetFloat("_Glow", 1);
        // This second access has to return the copy made by the first; a fresh copy would have
        // lost _Glow.
        a.OwnMaterial.SetFloat("_Bright", 2);
        Assert.Equal((1f, 2f), (a.Material!.GetFloat("_Glow"), a.Material.GetFloat("_Bright")));
        Assert.Same(shared, b.Material);
        Assert.Equal(0, shared.GetFloat("_Glow"));

        MeshRenderer Add() => new SceneObject("Thing").AddComponent<MeshRenderer>(one => one.Material = shared);
    }

    [Theory]
    [InlineData("ERROR: 0:10012(3): error: `x' undeclared", "line 12: error: `x' undeclared")]
    [InlineData("0(30007) : error C1008: undefined variable", "line 7: error C1008: undefined variable")]
    public void AShaderErrorNamesFileAndLine(string complaint, string expected)
    {
        Assert.NotNull(Shader.Find("Toy"));
        string told = ShaderCompiler.Explain(complaint);
        Assert.EndsWith(expected, told);
        Assert.Matches(@"\w+\.(frag|vert|glsl), line", told);
    }
}
