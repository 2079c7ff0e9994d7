/*
 * Supplies the values that tune cross-promotion, each starting at a default that JSON data can
 * overwrite. Views read them through ICrossPromoAbTestData, which has only getters, while
 * CrossPromoAbTestData carries the setters that Newtonsoft.Json fills. The property names double
 * as JSON keys, so renaming one, even in its spelling, cuts it off from existing data. Layouts of
 * the in-game panel are held per Placement in crossPromoInGameSettings.
 */
using Engine;
using Modules.General.Abstraction;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using ColorConverter = Modules.Trellis.Serialization.Json.ColorConverter;
using VectorConverter = Modules.Trellis.Serialization.Json.VectorConverter;

namespace Modules.CrossPromo;

/// <summary>Where the in-game panel may stand.</summary>
[Flags]
public enum Placement { None = 0, InGame = 1, MainMenu = 2, StartLevel = 4, FinishLevel = 8, RewardedWindow = 16 }

/// <summary>The tunable values of the promotion views, by the names of the manifest. Delays are in seconds.</summary>
public interface ICrossPromoAbTestData : IAbTestData
{
    Color xPromoInterstitialAppNameColor { get; }
    Color xPromoInterstitialAppNameShadowColor { get; }
    Color xPromoInterstitialBackgroundColor { get; }
    float xPromoInterstitialSkipButtonShowDelay { get; }
    float xPromoInterstitialCloseButtonShowDelay { get; }
    int xPromoInGameStartLevel { get; }
    bool xPromoInGameCloseOnClick { get; }
    bool xPromoInterstitialIsVideoLooped { get; }
    bool xPromoInterstitialCloseOnCLick { get; }
    Dictionary<Placement, InGamePlacementData> crossPromoInGameSettings { get; }
}

/// <summary>All tunable values of cross-promotion: those of its views, and the rules by which it replaces interstitials.</summary>
public sealed class CrossPromoAbTestData : ICrossPromoAbTestData, ICrossPromoAdvertisingAbTestData
{
    /// <summary>
    /// Marks properties that Newtonsoft.Json still reads and writes, as Obsolete only makes the
    /// compiler warn. Setting one of them changes nothing in crossPromoInGameSettings.
    /// </summary>
    const string Moved = "Moved into crossPromoInGameSettings.";

    /// <summary>A manifest must not keep the player in an ad for longer.</summary>
    const int MaxButtonDelay = 60;

    /// <summary>
    /// Starts with MainMenu alone. The constructor it calls drops duplicates first, because
    /// ToDictionary throws on a repeated key: [MainMenu, MainMenu] gives one entry.
    /// </summary>
    public CrossPromoAbTestData() : this([Placement.MainMenu]) { }

    /// <summary>Gives the panel the default layout at each of the placements, and at no other.</summary>
    public CrossPromoAbTestData(List<Placement> placements) =>
        crossPromoInGameSettings = placements.Distinct().ToDictionary(placement => placement, _ => new InGamePlacementData());

    [JsonConverter(typeof(ColorConverter))] public Color xPromoInterstitialAppNameColor { get; set; } = Color.White;
    [JsonConverter(typeof(ColorConverter))] public Color xPromoInterstitialAppNameShadowColor { get; set; } = Color.Black;
    [JsonConverter(typeof(ColorConverter))] public Color xPromoInterstitialBackgroundColor { get; set; } = Color.Black;
    [Obsolete(Moved), JsonConverter(typeof(ColorConverter))] public Color xPromoInGameBackgroundColor { get; set; } = Color.White;
    [Obsolete(Moved), JsonConverter(typeof(ColorConverter))] public Color xPromoInGameButtonColor { get; set; } = Color.White;
    /// <summary>
    /// The setter stores what it is given; the range of 0 to 60 seconds is only declared here, for
    /// code that reads the Bounds attribute.
    /// </summary>
    [Bounds(0, MaxButtonDelay)] public float xPromoInterstitialSkipButtonShowDelay { get; set; } = 4;
    [Bounds(0, MaxButtonDelay)] public float xPromoInterstitialCloseButtonShowDelay { get; set; } = 2;
    public int xPromoIntersititalPresentationOffset { get; set; } = 4;
    public int xPromoInterstitialMaxPerDay { get; set; } = 3;
    public int xPromoFirstInterstitialShowNumber { get; set; } = 4;
    public int xPromoInGameStartLevel { get; set; } = 1;
    public bool xPromoInterstitialIsVideoLooped { get; set; }
    [Obsolete(Moved)] public string xPromoInGameText { get; set; } = "OUR OTHER GAMES";
    [Obsolete(Moved)] public int xPromoInGameTextSize { get; set; } = 28;
    [Obsolete(Moved), JsonConverter(typeof(VectorConverter))] public Vector2 xPromoInGameSize { get; set; } = new(400, 480);
    [Obsolete(Moved), JsonConverter(typeof(VectorConverter))] public Vector2 xPromoInGamePosition { get; set; } = Vector2.PositiveInfinity;
    [Obsolete(Moved)] public float xPromoInGameRotation { get; set; }
    /// <summary>
    /// Stored by name and not by number: InGame | MainMenu is written as "InGame, MainMenu", not as
    /// 3.
    /// </summary>
    [Obsolete(Moved), JsonConverter(typeof(StringEnumConverter))] public Placement xPromoInGamePlacement { get; set; } = Placement.MainMenu;
    public bool xPromoInGameCloseOnClick { get; set; }
    public bool xPromoInterstitialCloseOnCLick { get; set; } = true;
    /// <summary>
    /// By default Newtonsoft.Json adds to the dictionary that the constructor made, so MainMenu
    /// keeps its default layout when the data names only InGame. A key is matched as a whole:
    /// InGame | MainMenu is 3, which a lookup of MainMenu, 2, doesn't find.
    /// </summary>
    public Dictionary<Placement, InGamePlacementData> crossPromoInGameSettings { get; set; }
}
