using System.Runtime.InteropServices;
using Engine.Rendering;

namespace Engine.Interface;

/// <summary>What the shader makes of a quad. The numbers are the shader's.</summary>
enum QuadKind { Box, Icon, Letter, Picture }

/// <summary>
/// One four-cornered piece of a graphic: its corners on the graphic's paper, what they mean to the shader, and its colours
/// above and below.
/// </summary>
struct Quad
{
    public Vector2 UpperLeft, LowerLeft, LowerRight, UpperRight;
    public Rect Place;
    public Vector4 Shape;
    public QuadKind Kind;
    public uint Top, Bottom;

    /// <summary>For pictures that are in no atlas.</summary>
    public Texture? Texture;
}

/// <summary>A corner as the shader gets it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
struct InterfaceVertex
{
    public Vector3 Position;
    public Vector2 Place;
    public Vector4 Shape;
    public float Kind;
    public uint Color;

    /// <summary>Where this corner is from the middle of the mask around it, and the mask's half size and radius.</summary>
    public Vector2 MaskPlace;
    public Vector3 Mask;
}
