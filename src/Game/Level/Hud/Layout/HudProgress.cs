/*
 * Builds the top of the HUD: the hanging board with the level's sign, stations and stars, then the
 * keys bar and the piggy bank. Add creates one station template and shares it among three looks of
 * the board, which lie on top of each other and are handed to LevelInfoManager. The controllers
 * get their parts and curves in set-up callbacks, so parts are created before the component that
 * refers to them. Templates for stations, keys, coins and amounts are left inactive, for their
 * controllers to use.
 */
using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Gameplay;

/// <summary>Builder of the HUD's top: the level's sign and board, the keys bar and the piggy bank.</summary>
static class HudProgress
{
    const float ShadeHeight = 230, BoardWidth = 308, BoardHeight = 54, BoardY = -128;
    /// <summary>
    /// The sign is centred 76 above the board's centre, so its lower edge is 76 - 36 - 27 = 13
    /// above the board. The ropes in PaintBoard bridge this gap.
    /// </summary>
    const float SignWidth = 300, SignHeight = 72, SignAboveBoard = 76;
    /// <summary>
    /// Three stations take 3 * 36 + 2 * 16 = 140. Centred at -72 they run from -142 to -2, inside
    /// the board's left edge at -154 and clear of the stars' group, which starts at 23. A fourth
    /// would widen the row to 192 and push it over the edge.
    /// </summary>
    const float StationsX = -72, StationSize = 36, StationRadius = 9, StationLip = 4, StationGap = 16;

    public static void Add(GameplayRoomUI ui, RectTransform canvas)
    {
        TopBar.AddShade(canvas, ShadeHeight).Bleeds = false;

        var board = Kit.Panel(canvas, PaintBoard, BoardWidth, BoardHeight, "Board").Rect.At(Anchors.Top, 0, BoardY);
        var station = MakeStation(board);
        // Built before the manager because it is used twice there: as the general look and as the
        // current one to start with.
        var general = AddInfo("General", "LEVEL ", Tone.Teal);
        ui.levelInfoManager = board.AddComponent<LevelInfoManager>(manager =>
        {
            manager.generalLevelInfo = general;
            manager.bossLevelInfo = AddInfo("Boss", "{goblin} LEVEL ", Tone.Danger);
            manager.bonusLevelInfo = AddInfo("Bonus", "{chest} LEVEL ", Tone.Night);
            manager.CurrentLevelInfo = general;
        });
        ui.levelQuality = AddQuality(board);
        AddKeys(canvas);
        AddPiggyBank(ui, canvas);

        // Builds one look as a layer that fills the board. The prefix is both the sign's first
        // text and the text before the level's number, so its trailing space keeps the two apart.
        LevelInfo AddInfo(string name, string prefix, Tone tone)
        {
            var root = Kit.Filling(board, name);
            var sign = Kit.Sign(root, prefix, SignWidth, SignHeight, tone);
            sign.SignRoot().At(Anchors.Center, 0, SignAboveBoard);
            // Has no width of its own; the layout group fits it to its stations, and the row stays
            // centred on StationsX.
            var row = Kit.Group(root, "Sub-levels", 0, StationSize).At(Anchors.Center, StationsX, 0);
            row.AddComponent<HorizontalLayoutGroup>(group =>
            {
                group.Spacing = StationGap;
                group.FitsWidth = true;
            });
            var bars = row.AddComponent<SubLevelBarManager>(manager => manager.subLevelBarPrefab = station);
            return root.AddComponent<LevelInfo>(info =>
            {
                info.subLevelBarManager = bars;
                info.levelText = sign;
                info.textBeforeLevel = prefix;
            });
        }
    }

    static SubLevelBarObject MakeStation(RectTransform parent)
    {
        var station = Kit.Group(parent, "Station", StationSize, StationSize);
        var link = Kit.Link(station, StationGap - 2, false);
        // The link is 14 long and centred 8 left of the station, so it lies in the gap of 16
        // before it with 1 to spare at both ends.
        link.Rect.At(Anchors.Left, -StationGap / 2, 0);
        var body = Kit.Filling(station, "Body");
        var top = Kit.Filling(body, "Face");
        var face = body.AddComponent<BlockFace>(block =>
        {
            block.Top = top;
            block.Radius = StationRadius;
            block.Lip = StationLip;
            block.IsHitTestable = false;
        });
        var number = Kit.Text(top, "", TextStyles.Count.At(FontSizes.Small), StationSize);
        // The bounce is on the body, so the link and the space that the station takes in the row
        // keep their size.
        var bounce = body.AddComponent<UIBouncer>(bouncer =>
        {
            bouncer.PlayOnStart = false;
            // One curve serves both axes, so the station keeps its proportions: up to 1.5, below
            // 1, then back to 1 at .42.
            var size = new Curve(new(0, 1), new(.14f, 1.5f), new(.3f, .9f), new(.42f, 1));
            bouncer.UIAnimationSet.ScaleXCurve = size;
            bouncer.UIAnimationSet.ScaleYCurve = size;
        });
        station.SceneObject.SetActive(false);
        return station.AddComponent<SubLevelBarObject>(mark =>
        {
            mark.barImage = face;
            mark.bounceAnimation = bounce;
            mark.numberText = number;
            mark.link = link;
        });
    }

    static LevelQuality AddQuality(RectTransform board)
    {
        // The outer stars reach 41 + 42 / 2 = 62 from the middle, exactly half the group's width
        // of 124.
        const float width = 124, x = 239, barWidth = 108, barHeight = 6, barY = -19, starSize = 42, starSpacing = 41, starY = 5;
        var root = Kit.Group(board, "Quality", width, BoardHeight).At(Anchors.Left, x, 0);
        var group = root.AddComponent<CanvasGroup>();
        Kit.Panel(root, Surfaces.Groove, barWidth, barHeight).Rect.At(Anchors.Center, 0, barY);
        // Lies over the groove, at the same place and size. A radius of half the height rounds its
        // ends.
        var fill = Kit.Group(root, "Fill", barWidth, barHeight).At(Anchors.Center, 0, barY).AddComponent<Image>(bar =>
        {
            bar.Color = Palette.Gold;
            bar.Radius = barHeight / 2;
        });
        var stars = new ShowHideScaleAnimationObject[3];
        for (int i = 0; i < stars.Length; i++)
        {
            // Puts the three stars at -41, 0 and 41. Each gold star is added after its empty one
            // and covers it, so hiding the gold star reveals the empty one.
            float starX = (i - 1) * starSpacing;
            Kit.Icon(root, "star-empty", starSize).Rect.At(Anchors.Center, starX, starY);
            var star = Kit.Icon(root, "star", starSize);
            star.Rect.At(Anchors.Center, starX, starY);
            stars[i] = star.AddComponent<ShowHideScaleAnimationObject>(scale => scale.hideAnimationCurve = Curve.Line(0, 1, .25f, 0));
        }
        return root.AddComponent<LevelQuality>(quality =>
        {
            quality.canvasGroup = group;
            quality.fillProgressImage = fill;
            quality.stars = stars;
        });
    }

    static void AddKeys(RectTransform canvas)
    {
        const float barX = -94, barY = -138;
        var bar = Kit.KeyBar(canvas, out var keys).At(Anchors.TopRight, barX, barY);
        bar.AddComponent<CanvasGroup>();
        // A template drawn by a SpriteRenderer rather than an interface icon. It is handed over
        // inactive, so a copy has to be activated to be seen.
        var flying = new SceneObject("Flying Key", bar);
        flying.AddComponent<SpriteRenderer>(renderer => renderer.Sprite = Assets.Load<Sprite>("icons/key"));
        flying.SetActive(false);
        bar.AddComponent<KeysProgressController>(progress =>
        {
            progress.keys = keys;
            progress.flyingKeyPrefab = flying;
            progress.flyingDuration = .8f;
            progress.targetScale = .5f;
            progress.bounceDuration = .4f;
            // The dip to -.04 makes the key draw back slightly before it flies to its target at 1.
            progress.flyingMoveCurve = new(new(0, 0), new(.25f, -.04f), new(1, 1, 1.6f, 0));
            progress.bounceCurve = new(new(0, 0, 0, 4), new(.45f, 1.12f), new(.75f, .84f), new(1, .9f));
        });
    }

    static void AddPiggyBank(GameplayRoomUI ui, RectTransform canvas)
    {
        const float size = 104, x = 66, y = -158, amountWidth = 160, coinSize = 40;
        var root = Kit.Group(canvas, "Piggy Bank", size, size).At(Anchors.TopLeft, x, y);
        var group = root.AddComponent<CanvasGroup>();
        var pig = Kit.Filling(root, "Pig");
        // A faded dark pig lies under the coloured one. The upper one fills vertically, so the
        // dark shape shows where the bank is not yet full.
        Kit.Icon(pig, "piggy", size).Color = Palette.Night.Fade(.75f);
        var fill = Kit.Icon(pig, "piggy", size);
        fill.FillKind = FillKind.Vertical;
        // Placed on the group of both pigs, so that they bounce as one while the amount and the
        // coins keep their shape.
        var bounce = pig.AddComponent<UIBouncer>(bouncer =>
        {
            bouncer.PlayOnStart = false;
            // Width and height move against each other: 1.22 wide and .86 high at .1 is a squash,
            // .93 and 1.1 at .25 a stretch. Change the two curves together.
            bouncer.UIAnimationSet.ScaleXCurve = new(new(0, 1), new(.1f, 1.22f), new(.25f, .93f), new(.4f, 1));
            bouncer.UIAnimationSet.ScaleYCurve = new(new(0, 1), new(.1f, .86f), new(.25f, 1.1f), new(.4f, 1));
        });
        var amount = Kit.Text(root, "", TextStyles.Count.At(FontSizes.XLarge), amountWidth);
        var label = amount.AddComponent<UIMoneyValueObject>(value =>
        {
            value.textObject = amount;
            value.textBeforeValue = "{coin}+";
        });
        // Hidden because it is the template for moneyValueObjectPrefab, not a label shown in
        // place.
        amount.SceneObject.SetActive(false);
        var coin = Kit.Icon(root, "coin", coinSize).SceneObject;
        coin.SetActive(false);
        var flight = Kit.Group(root, "Flight").AddComponent<PiggyCoinsFlightController>(coins =>
        {
            coins.originalSprite = coin;
            coins.flyingItemsCount = 8;
            coins.SpawnSpeed = 1.6f;
            // The flight reaches 1 at .85, the moment at which the scale curve ends at .5, so a
            // coin arrives at half size.
            coins.flightCurve = new(new(0, 0), new(.35f, .05f), new(.85f, 1));
            coins.scaleCurve = new(new(0, 0), new(.15f, 1), new(.7f, 1), new(.85f, .5f));
        });
        ui.piggyBankWidget = root.AddComponent<GameplayPiggyBankWidget>(widget =>
        {
            widget.canvasGroup = group;
            widget.fillImage = fill;
            widget.bounceAnimation = bounce;
            widget.moneyValueObjectPrefab = label;
            widget.flightController = flight;
            // Stays fully visible until .9 and is gone at 1.2.
            widget.hideAnimationCurve = new(new(0, 1), new(.9f, 1), new(1.2f, 0));
        });
    }

    /// <summary>A small board on two ropes.</summary>
    static void PaintBoard(Painter paint)
    {
        const float ropeInset = 66, ropeY = -9, ropeLength = 44, ropeWidth = 5, ropeOutline = 3;
        const float radius = 18, outline = 4, shadowDrop = 5, shadowRadius = 20, shadowBlur = 8;
        var area = paint.Area;
        Color light = Color.Hex(0xFFFBF0), dark = Color.Hex(0xF3DDB6);
        // The ropes are painted first, so the board covers their lower ends. They run from 31
        // above its top edge to 13 below, and the upper ends go 18 behind the sign.
        foreach (float x in (ReadOnlySpan<float>)[ropeInset, BoardWidth - ropeInset])
        {
            // The ink box is 5 + 2 * 3 = 11 wide, and the rope painted over it leaves 3 of it on
            // both sides as an outline.
            paint.Box(Areas.Around(x, ropeY, ropeWidth + 2 * ropeOutline, ropeLength), ropeWidth, Palette.Ink);
            paint.Box(Areas.Around(x, ropeY, ropeWidth, ropeLength), ropeWidth / 2, dark);
        }
        paint.Box(area.Move(0, shadowDrop), shadowRadius, Palette.Ink.Fade(.4f), blur: shadowBlur);
        // The radius grows with the box, 18 + 4 = 22, which keeps the outline equally thick round
        // the corners.
        paint.Box(area.Widen(outline), radius + outline, Palette.Ink);
        paint.Box(area, radius, light, dark);
    }
}
