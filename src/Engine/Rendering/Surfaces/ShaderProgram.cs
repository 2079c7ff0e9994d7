/*
 * Builds a linked GPU program from a shader's preprocessed GLSL and keeps its uniforms in step
 * with the pass and the material. The constructor sorts the uniforms into pass values, material
 * properties and samplers, so that drawing works from stored locations. Use comes first in a draw,
 * because it binds the program that SetTexture, SetModel and SetOutline then write to. Uniform
 * values stay with a GL program, so uploads can be skipped by comparing with what this instance
 * sent last.
 */
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Engine.Rendering;

/// <summary>A compiled variant of a shader, in high or low detail.</summary>
sealed unsafe partial class ShaderProgram
{
    /// <summary>The texture units reserved for the shadow map and the reflection; materials use the lower ones.</summary>
    public const int ShadowUnit = 10, ReflectionUnit = 11;

    readonly uint id;
    readonly List<(int Location, ShaderUniformDataType Type, int Place)> passVectors = [];
    readonly List<(int Location, int Place)> passMatrices = [];
    readonly List<(int Unit, int Property)> textures = [];
    readonly (int Location, ShaderUniformDataType Type, ShaderProperty Property)[] properties;
    readonly Vector4[] last;
    readonly int model, outline, outlineColor;

    Matrix4x4 lastModel;
    int uploadedVersion = -1;

    public ShaderProgram(Shader shader, bool isHigh, PassUniforms pass)
    {
        // GLSL wants #version ahead of other directives, so it precedes the #line that Preprocess
        // emits first.
        string head = "#version 330\n" + (isHigh ? "#define HIGH\n" : "");
        string vertex = head + ShaderSources.Preprocess(shader.Vertex), fragment = head + ShaderSources.Preprocess(shader.Fragment);
        id = ShaderCompiler.Compile(vertex, fragment, shader.Name);
        // The fallback keeps the shader's own vertex stage; if that is what fails, this fails too
        // and the default shader takes over.
        if (id == 0) id = ShaderCompiler.Compile(vertex, head + ShaderSources.Preprocess("Missing.frag"), "Missing");
        if (id == 0) id = Rlgl.GetShaderIdDefault();

        model = Locate("model");
        outline = Locate("outline");
        outlineColor = Locate("outlineColor");
        // Uniforms are written to the bound program, and SetUnit writes some in the loop.
        Rlgl.EnableShader(id);
        foreach (var uniform in UniformPattern().Matches(vertex + fragment).DistinctBy(match => match.Groups["name"].Value))
        {
            string name = uniform.Groups["name"].Value, type = uniform.Groups["type"].Value;
            int location = Locate(name);
            // The pattern also finds uniforms that are compiled out, such as those under an unmet
            // HIGH; they have location -1.
            if (location < 0 || name is "model" or "outline" or "outlineColor") continue;
            // Samplers are tested before the underscore, so that "_MainTex" gets a unit here while
            // "_Color" is left to the properties below.
            if (type == "sampler2D") SetUnit(name, location);
            else if (name.StartsWith('_')) continue;
            else if (type == "mat4") passMatrices.Add((location, pass.IndexOf(name)));
            else passVectors.Add((location, TypeOf(type), pass.IndexOf(name)));
        }
        properties = [.. shader.Properties.Where(declared => declared.Type != "sampler2D" && Locate(declared.Name) >= 0)
            .Select(declared => (Locate(declared.Name), TypeOf(declared.Type), declared))];
        last = new Vector4[properties.Length];
        // NaN equals nothing, so the first Use with a material uploads every property, even one
        // that is zero.
        Array.Fill(last, new(float.NaN));
    }

    /// <summary>Binds the program and uploads the changed pass uniforms and material properties.</summary>
    public void Use(PassUniforms pass, Material? material)
    {
        Rlgl.EnableShader(id);
        if (uploadedVersion != pass.Version)
        {
            uploadedVersion = pass.Version;
            foreach (var (location, type, index) in passVectors) Upload(location, type, pass.Vector(index));
            // System.Numerics has the translation in the fourth row, raylib in the fourth column.
            foreach (var (location, index) in passMatrices) Rlgl.SetUniformMatrix(location, Matrix4x4.Transpose(pass.Matrix(index)));
        }
        if (material == null) return;
        for (int i = 0; i < properties.Length; i++)
        {
            var value = material.Value(properties[i].Property);
            if (value == last[i]) continue;
            last[i] = value;
            Upload(properties[i].Location, properties[i].Type, value);
        }
        // Texture units are shared by all programs, so unlike uniforms they are bound again on
        // each call.
        foreach (var (unit, property) in textures)
        {
            Rlgl.ActiveTextureSlot(unit);
            Rlgl.EnableTexture((material.Find(property) ?? Texture.White).Id);
        }
        if (textures.Count > 0) Rlgl.ActiveTextureSlot(0);
    }

    /// <summary>Binds a texture to a sampler that no material sets. The program must be bound.</summary>
    public void SetTexture(string name, uint texture)
    {
        // Call this after Use, which binds the white texture to a sampler that the material leaves
        // unset.
        int property = MaterialProperty.IdOf(name);
        foreach (var (unit, id) in textures)
        {
            if (id != property) continue;
            Rlgl.ActiveTextureSlot(unit);
            Rlgl.EnableTexture(texture);
        }
        Rlgl.ActiveTextureSlot(0);
    }

    public void SetModel(in Matrix4x4 at)
    {
        if (at == lastModel) return;
        lastModel = at;
        Rlgl.SetUniformMatrix(model, Matrix4x4.Transpose(at));
    }

    public void SetOutline(float width, Vector4 tone)
    {
        Upload(outline, ShaderUniformDataType.Float, new(width));
        // At width 0 the previous colour stays in place.
        if (width > 0) Upload(outlineColor, ShaderUniformDataType.Vec4, tone);
    }

    static void Upload(int location, ShaderUniformDataType type, Vector4 value)
    {
        if (location >= 0) Rlgl.SetUniform(location, &value, (int)type, 1);
    }

    void SetUnit(string name, int location)
    {
        // Other samplers get units 0, 1, 2 in order of discovery. The reserved units stay out of
        // the list, so Use doesn't rebind them.
        int unit = name switch { "shadowMap" => ShadowUnit, "reflectionMap" => ReflectionUnit, _ => textures.Count };
        if (unit < ShadowUnit) textures.Add((unit, MaterialProperty.IdOf(name)));
        Rlgl.SetUniform(location, &unit, (int)ShaderUniformDataType.Int, 1);
    }

    int Locate(string name)
    {
        byte* text = (byte*)Marshal.StringToCoTaskMemUTF8(name);
        int location = Rlgl.GetLocationUniform(id, (sbyte*)text);
        Marshal.FreeCoTaskMem((nint)text);
        return location;
    }

    static ShaderUniformDataType TypeOf(string glsl) => glsl switch
    {
        "vec2" => ShaderUniformDataType.Vec2,
        "vec3" => ShaderUniformDataType.Vec3,
        "vec4" => ShaderUniformDataType.Vec4,
        _ => ShaderUniformDataType.Float,
    };

    [GeneratedRegex(@"uniform\s+(?<type>\w+)\s+(?<name>\w+)")]
    private static partial Regex UniformPattern();
}
