using Art;
using Art.Controls;
using Engine;
using Engine.Interface;
using static Modules.UiKit.ProgressMap;

namespace Modules.UiKit;

/// <summary>The templates of the kit's main menu and of the markers on its progress map. The middle stays free for the scene.</summary>
public sealed class MainMenuContent : ContentModule
{
    const float TileX = 76, FirstTileTop = 190, TileStep = 140;
    const float PlayWidth = 420, PlayHeight = 132, PlayBottom = 104, BonusWidth = 320, BonusHeight = 72, BonusBottom = 420;
    const float MapWidth = 660, MapHeight = 96, MapBottom = 252, MarkerSize = 76, MarkerIconSize = 104;
    const float KindIconSize = 56, KindIconRise = 28, MarkerGap = 14;
    const int MarkersOnPage = 7;

    /// <summary>The asset path of the marker for a state; its icon is that of the level's kind.</summary>
    public static string MarkerPath(ProgressMapItemState state) => $"Kit/ProgressMap/{state}";

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<MainMenuScreen>(UiScreenType.Main, Build);
        RegisterMarker(ProgressMapItemState.Complete, "level-done");
        RegisterMarker(ProgressMapItemState.Current, "level-current");
        RegisterMarker(ProgressMapItemState.Incomplete, "level-ahead");
    }

    static void Build(MainMenuScreen menu)
    {
        var screen = menu.Transform;
        menu.settingsButton = ScreenParts.AddTopBar(menu);
        menu.moneyWidget = Widgets.Money(screen);
        ((RectTransform)menu.moneyWidget.Transform).At(Anchors.TopLeft, TopBar.CounterX, TopBar.Y);
        menu.keys = menu.AddComponent<MainMenuKeys>(row => row.keys = ScreenParts.AddKeys(screen, -TopBar.Y));

        menu.shopButton = AddTile(screen, "shop", "Shop", Anchors.TopLeft, TileX, row: 0);
        menu.fairButton = AddTile(screen, "builder", "Builder", Anchors.TopRight, -TileX, row: 0);
        menu.rouletteButton = AddTile(screen, "roulette", "Roulette", Anchors.TopRight, -TileX, row: 1);

        var bonus = Kit.Group(screen, "Bonus").At(Anchors.Bottom, 0, BonusBottom);
        Kit.Sign(bonus, "Bonus level!", BonusWidth, BonusHeight, Tone.Gold);
        menu.bonusPanel = bonus.SceneObject;
        menu.progressMap = AddMap(screen);
        menu.playButton = Kit.MainButton(screen, "PLAY", PlayWidth, PlayHeight);
        menu.playButton.Rect.At(Anchors.Bottom, 0, PlayBottom);
    }

    static Button AddTile(Transform screen, string icon, string name, Vector2 corner, float x, int row)
    {
        var tile = Kit.Tile(screen, icon, name);
        tile.Rect.At(corner, x, -FirstTileTop - row * TileStep);
        tile.GetComponentInChildren<Badge>(includeInactive: true)!.SceneObject.SetActive(false);
        return tile;
    }

    static ProgressMap AddMap(Transform screen)
    {
        var place = Kit.Group(screen, "Progress Map", MapWidth, MapHeight).At(Anchors.Bottom, 0, MapBottom);
        var background = Kit.Filling(place, "Background").AddComponent<Image>(static image =>
        {
            image.Color = Palette.Night.WithAlpha(.7f);
            image.Radius = MapHeight / 2;
            image.IsHitTestable = false;
        });
        var markers = Kit.Filling(place, "Markers");
        markers.AddRowLayout(MarkerGap, Anchors.Center);
        return place.AddComponent<ProgressMap>(map =>
        {
            map.background = background;
            map.container = markers;
            map.visibleItemsCount = MarkersOnPage;
            map.itemAppearDelay = .05f;
        });
    }

    static void RegisterMarker(ProgressMapItemState state, string icon) => Assets.Register(MarkerPath(state), () =>
    {
        var marker = RectTransform.Make("Marker");
        marker.SizeDelta = new(MarkerSize);
        Kit.Icon(marker, icon, MarkerIconSize);
        var kind = Kit.Icon(marker, "star", KindIconSize);
        kind.PreservesAspect = true;
        kind.Rect.At(Anchors.Top, 0, KindIconRise);
        return marker.AddComponent<ProgressMapItem>(item => item.iconImage = kind).SceneObject;
    });
}
