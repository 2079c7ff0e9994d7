/*
 * Paints the stops of a progress map and the planks between them. Properties change the authored
 * fields through Set, and Paint derives every size and colour from those fields and the painter's
 * area. An icon is layered from back to front: glow, bevelled disc, number or picture, then stars.
 */
using Engine;
using Engine.Interface;

namespace Art.Controls;

public enum LevelState { Done, Current, Locked, Boss, Bonus }

/// <summary>The icon of a level on the progress map.</summary>
public sealed class LevelIcon : Graphic
{
    static readonly TextStyle quiet = TextStyles.Count.At(34).In(Color.Hex(0xEFE6DC)) with { OutlineColor = Color.Hex(0x655856) };

    [Authored] LevelState state;
    [Authored] int number = 1, stars = 3;

    public LevelState State { get => state; set => Set(ref state, value); }

    public int Number { get => number; set => Set(ref number, value); }

    /// <summary>The number of stars won, out of three.</summary>
    public int Stars { get => stars; set => Set(ref stars, value); }

    protected override void Paint(Painter painter)
    {
        float size = state == LevelState.Current ? 106 : 78;
        var at = painter.Area.Center;
        var tone = state switch
        {
            LevelState.Done => Tone.Go,
            LevelState.Current => Tone.Gold,
            LevelState.Locked => Tone.Stone,
            LevelState.Boss => Tone.Danger,
            _ => Tone.Night,
        };
        // Drawn first so that the disc covers its middle: the radius is 61.5 against the disc's
        // 53, which leaves a soft rim.
        if (state == LevelState.Current) painter.Disc(at, size * .58f, Palette.Gold.Fade(.8f), blur: 16);
        // The number or picture is centred on what Bevel.Draw returns; the lock and the stars are
        // placed from the area's centre instead.
        var center = Bevel.Draw(painter, Areas.Around(at, size, size), size / 2, tone, lip: size * .1f).Center;
        switch (state)
        {
            case LevelState.Boss: painter.Icon("goblin", center, size * .84f); break;
            case LevelState.Bonus: painter.Icon("chest", center, size * .68f); break;
            case LevelState.Locked:
                painter.Write(number.ToString(), center, quiet, maxWidth: size * .7f);
                painter.Icon("lock", at + new Vector2(size * .36f, size * .34f), 38);
                break;
            // Done and Current both end here, so their numbers differ only in size: 39 and 53.
            default: painter.Write(number.ToString(), center, TextStyles.Button.At(size * .5f), maxWidth: size * .78f); break;
        }
        if (state != LevelState.Done) return;
        for (int i = 0; i < 3; i++)
        {
            bool isMiddle = i == 1;
            // The offsets are -24, 0 and 24 across; at size 78 the middle star lies 39 below the
            // centre and the outer ones 35.
            var place = at + new Vector2((i - 1) * 24, size * .5f - (isMiddle ? 0 : 4));
            painter.Icon(i < stars ? "star" : "star-empty", place, isMiddle ? 31 : 27);
        }
    }
}

/// <summary>The plank between two level icons, built or still missing.</summary>
public sealed class LevelLink : Graphic
{
    [Authored] bool isBuilt;

    public bool IsBuilt { get => isBuilt; set => Set(ref isBuilt, value); }

    protected override void Paint(Painter painter)
    {
        var area = painter.Area;
        float y = painter.Area.Center.Y;
        // The ink reaches 4 units beyond the plank above and below, as an outline.
        painter.Box(new(area.X, y - 9, area.Width, 22), 5, Palette.Ink);
        var (top, bottom) = isBuilt ? (Tone.Wood.Light, Tone.Wood.Face) : (Color.Hex(0x8B7A86), Color.Hex(0x6B5A6B));
        painter.Box(new(area.X, y - 5, area.Width, 14), 2, top, bottom);
    }
}
