using Engine;

namespace Modules.UiKit;

/// <summary>The names of all popups.</summary>
public static class UiPopupType
{
    public const string Common = "Common";
    public const string RateUs = "RateUs";
    public const string RateUsRewarded = "RateUsRewarded";
    public const string NoInternet = "NoInternet";
    public const string Settings = "Settings";
    public const string Message = "Message";
    public const string Unlock = "Unlock";
    public const string NewItemUnlock = "NewItemUnlock";
    public const string RewardTickets = "RewardTickets";
    public const string Pause = "Pause";
    public const string ResultItemUnlock = "ResultItemUnlock";
    public const string RoulettePopup = "RoulettePopup";
    public const string NotEnoughMoney = "NotEnoughMoney";
    public const string SpinOffWellcomePopup = "SpinOffWellcomePopup";
    public const string Congratulation = "Congratulation";
    public const string Info = "Info";

    /// <summary>Not "PowerMeter", which is the screen.</summary>
    public const string PowerMeter = "PowerMeterPopup";

    /// <summary>A popup's type as a key: compared and hashed by its string, and implicitly convertible from and to it.</summary>
    [Authored]
    public sealed record PopupDefinition(string? popupType)
    {
        public PopupDefinition() : this("") { }

        public override int GetHashCode() => popupType?.GetHashCode() ?? 0;

        public static implicit operator PopupDefinition(string? type) => new(type);

        public static implicit operator string?(PopupDefinition? definition) => definition?.popupType;
    }
}
