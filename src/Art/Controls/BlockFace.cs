using Engine;
using Engine.Interface;

namespace Art.Controls;

/// <summary>A solid block that can be pressed down. Its content is parented to <see cref="Top"/> and sinks with it.</summary>
public sealed class BlockFace : Graphic
{
    [Authored] Tone tone = Tone.Water;
    [Authored] float radius = -1, lip = 9, press, highlight;
    [Authored] bool hasJoints, isOff;

    /// <summary>The rectangle of the face, for labels and icons.</summary>
    [Authored] public RectTransform? Top { get; set; }

    public Tone Tone { get => tone; set => Set(ref tone, value); }

    /// <summary>The corner radius; a negative value derives it from the height.</summary>
    public float Radius { get => radius; set => Set(ref radius, value); }

    /// <summary>Thickness below the face.</summary>
    public float Lip { get => lip; set => Set(ref lip, value); }

    /// <summary>0 released to 1 held down.</summary>
    public float Press { get => press; set => Set(ref press, value); }

    /// <summary>0 plain to 1 lit up under the mouse.</summary>
    public float Highlight { get => highlight; set => Set(ref highlight, value); }

    /// <summary>Steel joints at both ends, as signs have them.</summary>
    public bool HasJoints { get => hasJoints; set => Set(ref hasJoints, value); }

    /// <summary>Whether it is drawn in grey stone, as disabled.</summary>
    public bool IsOff { get => isOff; set => Set(ref isOff, value); }

    public override void Repaint()
    {
        base.Repaint();
        PlaceTop();
    }

    protected override void Paint(Painter painter)
    {
        var area = painter.Area;
        float corner = radius >= 0 ? radius : MathF.Min(26, area.Height * .36f);
        var face = Bevel.Draw(painter, area, corner, isOff ? Tone.Stone : tone, press, lip, highlight);
        if (!hasJoints) return;
        Bevel.Joint(painter, face.X + 22, face.Center.Y);
        Bevel.Joint(painter, face.X + face.Width - 22, face.Center.Y);
    }

    void PlaceTop()
    {
        float sunk = press * lip * Bevel.Sink;
        Top?.Fill(0, sunk, 0, lip - sunk);
    }
}
