/*
 * Lays out children one after another on the main axis and individually on the other. ComputeSize
 * adds up sizes along the main axis and takes the largest across it; PlaceAlong calls it again for
 * totals to divide the space by. Both measuring and placing get a child's constraints from SizeOf,
 * which keeps the two consistent.
 */
namespace Engine.Interface;

/// <summary>A layout of children in a row, from the left.</summary>
public sealed class HorizontalLayoutGroup() : LinearLayoutGroup(0);

/// <summary>A layout of children in a column, from the top.</summary>
public sealed class VerticalLayoutGroup() : LinearLayoutGroup(1);

/// <param name="along">The main axis: 0 is horizontal, 1 is vertical.</param>
public abstract class LinearLayoutGroup(int along) : LayoutGroup
{
    [Authored] public float Spacing { get; set; }

    /// <summary>Whether the group controls its children's size on this axis; otherwise they keep their own.</summary>
    [Authored] public bool SizesWidth { get; set; }
    [Authored] public bool SizesHeight { get; set; }

    /// <summary>Whether leftover space on this axis is distributed among all children, flexible or not.</summary>
    [Authored] public bool SpreadsWidth { get; set; }
    [Authored] public bool SpreadsHeight { get; set; }

    bool Sizes(int axis) => axis == 0 ? SizesWidth : SizesHeight;

    bool Spreads(int axis) => axis == 0 ? SpreadsWidth : SpreadsHeight;

    protected override int SettingsHash() =>
        HashCode.Combine(Spacing, SizesWidth, SizesHeight, SpreadsWidth, SpreadsHeight, FitsWidth, FitsHeight);

    protected override LayoutSize ComputeSize(int axis)
    {
        float min = 0, preferred = 0, flexible = 0;
        foreach (var child in Children)
        {
            var (childMin, childPreferred, childFlexible) = SizeOf(child, axis);
            if (axis == along)
            {
                min = min + childMin + Spacing;
                preferred = preferred + childPreferred + Spacing;
                flexible = flexible + childFlexible;
            }
            else
            {
                min = MathF.Max(min, childMin);
                preferred = MathF.Max(preferred, childPreferred);
                flexible = MathF.Max(flexible, childFlexible);
            }
        }
        // The loop added a spacing after every child, so the last one is taken off: three children
        // of 50 with spacing 10 and padding 5 on both sides give 180 + 10 - 10 = 180.
        float extra = Padding.Both(axis) - (axis == along && Children.Count > 0 ? Spacing : 0);
        return new(min + extra, preferred + extra, flexible);
    }

    protected override void ArrangeChildren(int axis)
    {
        float space = Rect.Size[axis] - Padding.Both(axis);
        if (axis == along) PlaceAlong(axis, space);
        else PlaceAcross(axis, space);
    }

    void PlaceAcross(int axis, float space)
    {
        foreach (var child in Children)
        {
            var (min, preferred, flexible) = SizeOf(child, axis);
            // Only a flexible child may grow past its preferred size to fill the space. The
            // maximum is never below the minimum, since Math.Clamp throws if it is.
            float max = MathF.Max(min, flexible > 0 ? space : preferred);
            float size = Sizes(axis) ? Math.Clamp(space, min, max) : child.Size[axis];
            SetChildRect(child, axis, Padding.Before(axis) + (space - size) * Alignment[axis], size);
        }
    }

    /// <summary>
    /// Two children with minimum 20 and preferred size 60 in a space of 80, without spacing or
    /// padding, give t = (80 - 40) / (120 - 40) = 0.5, so each is allotted 40. Below the total
    /// minimum t stays 0 and the children overflow.
    /// </summary>
    void PlaceAlong(int axis, float space)
    {
        var total = ComputeSize(axis);
        // The total includes the padding but the space does not, so the padding is subtracted
        // before comparing.
        float inner = Padding.Both(axis), leftover = space - (total.Preferred - inner);
        // Alignment shifts the whole run only if no flexible child takes up the leftover.
        float at = Padding.Before(axis) + (leftover > 0 && total.Flexible == 0 ? leftover * Alignment[axis] : 0);
        // All children are interpolated equally between minimum and preferred size; any surplus goes to the flexible ones.
        float t = total.Preferred > total.Min ? Math.Clamp((space + inner - total.Min) / (total.Preferred - total.Min), 0, 1) : 1;
        // A leftover of 90 shared by weights 1 and 2 gives 30 per weight, so 30 and 60 on top of
        // the preferred sizes.
        float perWeight = leftover > 0 && total.Flexible > 0 ? leftover / total.Flexible : 0;
        foreach (var child in Children)
        {
            var (min, preferred, flexible) = SizeOf(child, axis);
            float allotted = min + (preferred - min) * t + flexible * perWeight;
            float size = Sizes(axis) ? allotted : child.Size[axis];
            // A child that keeps its own size may be smaller than its slot and is aligned within
            // it.
            SetChildRect(child, axis, at + (allotted - size) * Alignment[axis], size);
            // Advances by the slot, not by the child's size, so that spread children stay apart.
            at += allotted + Spacing;
        }
    }

    LayoutSize SizeOf(RectTransform child, int axis)
    {
        // A child whose size is not controlled counts with its current size as both minimum and
        // preferred, so it cannot shrink.
        var requested = Sizes(axis) ? Layout.GetLayoutSize(child, axis) : LayoutSize.Fixed(child.Size[axis]);
        // Spreading raises weights below 1 to 1; larger weights keep their greater share.
        return Spreads(axis) ? requested with { Flexible = MathF.Max(requested.Flexible, 1) } : requested;
    }
}
