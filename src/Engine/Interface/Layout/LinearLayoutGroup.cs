namespace Engine.Interface;

/// <summary>Children in a row, from the left.</summary>
public sealed class HorizontalLayoutGroup() : LinearLayoutGroup(0);

/// <summary>Children in a column, from the top.</summary>
public sealed class VerticalLayoutGroup() : LinearLayoutGroup(1);

/// <param name="along">The axis on which the children follow one another.</param>
public abstract class LinearLayoutGroup(int along) : LayoutGroup
{
    [Authored] public float Spacing { get; set; }

    /// <summary>Gives children the size that they ask for; otherwise they keep their own.</summary>
    [Authored] public bool SizesWidth { get; set; }
    [Authored] public bool SizesHeight { get; set; }

    /// <summary>Shares out what is left over among all children, asked for or not.</summary>
    [Authored] public bool SpreadsWidth { get; set; }
    [Authored] public bool SpreadsHeight { get; set; }

    bool Sizes(int axis) => axis == 0 ? SizesWidth : SizesHeight;

    bool Spreads(int axis) => axis == 0 ? SpreadsWidth : SpreadsHeight;

    protected override int Settings() =>
        HashCode.Combine(Spacing, SizesWidth, SizesHeight, SpreadsWidth, SpreadsHeight, FitsWidth, FitsHeight);

    protected override LayoutSize Total(int axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var child in Members)
        {
            var (least, best, share) = AskOf(child, axis);
            if (axis == along)
            {
                min = min + least + Spacing;
                preferred = preferred + best + Spacing;
                flexible = flexible + share;
            }
            else
            {
                min = MathF.Max(min, least);
                preferred = MathF.Max(preferred, best);
                flexible = MathF.Max(flexible, share);
            }
        }
        float extra = Padding.Both(axis) - (axis == along && Members.Count > 0 ? Spacing : 0);
        return new(min + extra, preferred + extra, flexible);
    }

    protected override void Place(int axis)
    {
        float space = Rect.Size[axis] - Padding.Both(axis);
        if (axis == along) PlaceAlong(axis, space);
        else PlaceAcross(axis, space);
    }

    void PlaceAcross(int axis, float space)
    {
        foreach (var child in Members)
        {
            var (min, preferred, flexible) = AskOf(child, axis);
            float most = MathF.Max(min, flexible > 0 ? space : preferred);
            float size = Sizes(axis) ? Math.Clamp(space, min, most) : child.Size[axis];
            Put(child, axis, Padding.Before(axis) + (space - size) * Alignment[axis], size);
        }
    }

    void PlaceAlong(int axis, float space)
    {
        var total = Total(axis);
        float inner = Padding.Both(axis), left = space - (total.Preferred - inner);
        float at = Padding.Before(axis) + (left > 0 && total.Flexible == 0 ? left * Alignment[axis] : 0);
        // Between the least and the best size everybody gets the same part of the way; what is more goes to the flexible ones.
        float part = total.Preferred > total.Min ? Math.Clamp((space + inner - total.Min) / (total.Preferred - total.Min), 0, 1) : 1;
        float perShare = left > 0 && total.Flexible > 0 ? left / total.Flexible : 0;
        foreach (var child in Members)
        {
            var (min, preferred, flexible) = AskOf(child, axis);
            float room = min + (preferred - min) * part + flexible * perShare;
            float size = Sizes(axis) ? room : child.Size[axis];
            Put(child, axis, at + (room - size) * Alignment[axis], size);
            at += room + Spacing;
        }
    }

    LayoutSize AskOf(RectTransform child, int axis)
    {
        var asked = Sizes(axis) ? Layout.GetLayoutSize(child, axis) : LayoutSize.Fixed(child.Size[axis]);
        return Spreads(axis) ? asked with { Flexible = MathF.Max(asked.Flexible, 1) } : asked;
    }
}
