using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.Interface;

/// <summary>How the shader draws a quad. The values must match the shader's.</summary>
enum QuadKind { Box, Icon, Glyph, Texture }

/// <summary>One quad of a graphic: its vertices in paint space, its UVs and shape parameters, and its top and bottom colours.</summary>
struct Quad
{
    public Vector2 UpperLeft, LowerLeft, LowerRight, UpperRight;
    public Rect Uv;
    public Vector4 Shape;
    public QuadKind Kind;
    public uint Top, Bottom;

    /// <summary>The texture; null for boxes and for quads from an atlas.</summary>
    public Texture? Texture;
}

/// <summary>The vertex format of the UI shaders.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
struct InterfaceVertex
{
    public Vector3 Position;
    public Vector2 Uv;
    public Vector4 Shape;
    public float Kind;
    public uint Color;

    /// <summary>The vertex position relative to the mask's centre; then the mask's half size and corner radius.</summary>
    public Vector2 MaskOffset;
    public Vector3 Mask;
}
