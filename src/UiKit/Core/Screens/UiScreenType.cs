using Engine;

namespace Modules.UiKit;

/// <summary>The names of all screens.</summary>
public static class UiScreenType
{
    public const string Main = "Main";
    public const string Ingame = "Ingame";
    public const string ResultLose = "ResultLose";
    public const string ResultWin = "ResultWin";
    public const string ResultProgress = "ResultProgress";
    public const string ChestRoom = "ChestRoom";
    public const string SingleChest = "SingleChest";
    public const string Collections = "Collections";
    public const string Skins = "Skins";
    public const string Shelter = "Shelter";
    public const string ResultUnlock = "ResultUnlock";
    public const string ThreeItemShop = "ThreeItemShop";
    public const string PowerMeter = "PowerMeter";
    public const string PowerMeter3D = "PowerMeter3D";
    public const string Roulette = "Roulette";
    public const string Builder = "Builder";
    public const string Gallery = "Gallery";
    public const string Result = "Result";
    public const string VipShop = "VipShop";
    public const string Lottery = "Lottery";
    public const string Lose = "Lose";
    public const string Shop = "Shop";
    public const string Builder2D = "Builder2D";
    public const string Monopoly = "Monopoly";
    public const string SeasonEvent = "SeasonEvent";
    public const string SeasonPreview = "SeasonPreview";
    public const string TesselTutorial = "TesselTutorial";
    public const string TesselMap = "TesselMap";

    /// <summary>A screen's type as a key: compared and hashed by its string, and implicitly convertible from and to it.</summary>
    [Authored]
    public sealed record ScreenDefinition(string? screenType)
    {
        public ScreenDefinition() : this("") { }

        public override int GetHashCode() => screenType?.GetHashCode() ?? 0;

        public static implicit operator ScreenDefinition(string? type) => new(type);

        public static implicit operator string?(ScreenDefinition? definition) => definition?.screenType;
    }
}
