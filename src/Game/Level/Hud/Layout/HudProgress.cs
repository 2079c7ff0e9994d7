using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using Engine.Rendering;

namespace Gameplay;

/// <summary>The upper part of the display: the level's sign with its board, and what is collected on the way.</summary>
static class HudProgress
{
    const float StationSize = 36, StationRadius = 9, StationGap = 16;

    public static void Add(GameplayRoomUI ui, RectTransform canvas)
    {
        var shade = Kit.Backdrop(canvas, Surfaces.TopShade);
        shade.Rect.Anchor(new(0, 1), new(1, 1), Anchors.Top).SizeDelta = new(0, 230);
        shade.IsHitTestable = false;
        shade.Bleeds = false;

        var board = Kit.Ground(canvas, PaintBoard, 308, 54, "Board").Rect.At(Anchors.Top, 0, -128);
        var station = MakeStation(board);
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

        LevelInfo AddInfo(string name, string words, Tone tone)
        {
            var look = Kit.Filling(board, name);
            var sign = Kit.Sign(look, words, 300, 72, tone);
            ((RectTransform)sign.Transform.Parent!.Parent!).At(Anchors.Center, 0, 76);
            var row = Kit.Group(look, "Sub-levels", 0, StationSize).At(Anchors.Center, -72, 0);
            row.AddComponent<HorizontalLayoutGroup>(group => (group.Spacing, group.FitsWidth) = (StationGap, true));
            var bars = row.AddComponent<SubLevelBarManager>(manager => manager.subLevelBarPrefab = station);
            return look.AddComponent<LevelInfo>(info =>
            {
                info.subLevelBarManager = bars;
                info.levelText = sign;
                info.textBeforeLevel = words;
            });
        }
    }

    static SubLevelBarObject MakeStation(RectTransform parent)
    {
        var station = Kit.Group(parent, "Station", StationSize, StationSize);
        var link = Kit.Link(station, StationGap - 2, false);
        link.Rect.At(Anchors.Left, -StationGap / 2, 0);
        var whole = Kit.Filling(station, "Whole");
        var top = Kit.Filling(whole, "Face");
        var face = whole.AddComponent<BlockFace>(block =>
        {
            block.Top = top;
            block.Radius = StationRadius;
            block.Lip = 4;
            block.IsHitTestable = false;
        });
        var number = Kit.Text(top, "", TextStyles.Count.At(24), StationSize);
        var bounce = whole.AddComponent<UIBouncer>(bouncer =>
        {
            bouncer.PlayOnStart = false;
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
        var place = Kit.Group(board, "Quality", 124, 54).At(Anchors.Left, 239, 0);
        var group = place.AddComponent<CanvasGroup>();
        Kit.Ground(place, Surfaces.Groove, 108, 6).Rect.At(Anchors.Center, 0, -19);
        var fill = Kit.Group(place, "Fill", 108, 6).At(Anchors.Center, 0, -19).AddComponent<Image>(bar =>
            (bar.Color, bar.Radius) = (Palette.Gold, 3));
        var stars = new ShowHideScaleAnimationObject[3];
        for (int i = 0; i < stars.Length; i++)
        {
            Kit.Icon(place, "star-empty", 42).Rect.At(Anchors.Center, (i - 1) * 41, 5);
            var star = Kit.Icon(place, "star", 42);
            star.Rect.At(Anchors.Center, (i - 1) * 41, 5);
            stars[i] = star.AddComponent<ShowHideScaleAnimationObject>(shown => shown.hideAnimationCurve = Curve.Line(0, 1, .25f, 0));
        }
        return place.AddComponent<LevelQuality>(quality =>
        {
            quality.canvasGroup = group;
            quality.fillProgressImage = fill;
            quality.stars = stars;
        });
    }

    static void AddKeys(RectTransform canvas)
    {
        const int slots = 3;                        // as many as the player can have
        const float size = 46;
        var bar = Kit.Ground(canvas, Surfaces.Purse, slots * size + 24, 60, "Keys").Rect.At(Anchors.TopRight, -94, -138);
        bar.GetComponent<Surface>()!.IsHitTestable = false;
        bar.AddComponent<CanvasGroup>();
        var keys = new List<RectTransform>();
        for (int i = 0; i < slots; i++)
        {
            float x = (i - (slots - 1) / 2f) * size;
            Kit.Icon(bar, "key", size).Color = Palette.Ink.Fade(.45f);
            ((RectTransform)bar.Children[^1]).At(Anchors.Center, x, 0);
            var key = Kit.Icon(bar, "key", size);
            keys.Add(key.Rect.At(Anchors.Center, x, 0));
        }
        var flying = new SceneObject("Flying Key", bar);
        flying.AddComponent<SpriteRenderer>(look => look.Sprite = Assets.Load<Sprite>("icons/key"));
        flying.SetActive(false);
        bar.AddComponent<KeysProgressController>(progress =>
        {
            progress.keys = keys;
            progress.flyingKeyPrefab = flying;
            progress.flyingDuration = .8f;
            progress.targetScale = .5f;
            progress.bounceDuration = .4f;
            progress.flyingMoveCurve = new(new(0, 0), new(.25f, -.04f), new(1, 1, 1.6f, 0));
            progress.bounceCurve = new(new(0, 0, 0, 4), new(.45f, 1.12f), new(.75f, .84f), new(1, .9f));
        });
    }

    static void AddPiggyBank(GameplayRoomUI ui, RectTransform canvas)
    {
        const float size = 104;
        var place = Kit.Group(canvas, "Piggy Bank", size, size).At(Anchors.TopLeft, 66, -158);
        var group = place.AddComponent<CanvasGroup>();
        var pig = Kit.Filling(place, "Pig");
        Kit.Icon(pig, "piggy", size).Color = Palette.Night.Fade(.75f);
        var fill = Kit.Icon(pig, "piggy", size);
        fill.FillKind = FillKind.Vertical;
        var bounce = pig.AddComponent<UIBouncer>(bouncer =>
        {
            bouncer.PlayOnStart = false;
            bouncer.UIAnimationSet.ScaleXCurve = new(new(0, 1), new(.1f, 1.22f), new(.25f, .93f), new(.4f, 1));
            bouncer.UIAnimationSet.ScaleYCurve = new(new(0, 1), new(.1f, .86f), new(.25f, 1.1f), new(.4f, 1));
        });
        var amount = Kit.Text(place, "", TextStyles.Count.At(38), 160);
        var label = amount.AddComponent<UIMoneyValueObject>(value =>
        {
            value.textObject = amount;
            value.textBeforeValue = "{coin}+";
        });
        amount.SceneObject.SetActive(false);
        var coin = Kit.Icon(place, "coin", 40).SceneObject;
        coin.SetActive(false);
        var flight = Kit.Group(place, "Flight").AddComponent<PiggyCoinsFlightController>(coins =>
        {
            coins.originalSprite = coin;
            coins.flyingItemsCount = 8;
            coins.SpawnSpeed = 1.6f;
            coins.flightCurve = new(new(0, 0), new(.35f, .05f), new(.85f, 1));
            coins.scaleCurve = new(new(0, 0), new(.15f, 1), new(.7f, 1), new(.85f, .5f));
        });
        ui.piggyBankWidget = place.AddComponent<GameplayPiggyBankWidget>(widget =>
        {
            widget.canvasGroup = group;
            widget.fillImage = fill;
            widget.bounceAnimation = bounce;
            widget.moneyValueObjectPrefab = label;
            widget.flightController = flight;
            widget.hideAnimationCurve = new(new(0, 1), new(.9f, 1), new(1.2f, 0));
        });
    }

    /// <summary>A small board on two ropes.</summary>
    static void PaintBoard(Painter paint)
    {
        var area = paint.Area;
        foreach (float x in (ReadOnlySpan<float>)[66, 242])
        {
            paint.Box(Areas.Around(x, -9, 11, 44), 5, Palette.Ink);
            paint.Box(Areas.Around(x, -9, 5, 44), 2, Color.Hex(0xF3DDB6));
        }
        paint.Box(area.Move(0, 5), 20, Palette.Ink.Fade(.4f), blur: 8);
        paint.Box(area.Widen(4), 22, Palette.Ink);
        paint.Box(area, 18, Color.Hex(0xFFFBF0), Color.Hex(0xF3DDB6));
    }
}
