/*
 * Joins the authored store addresses with two flags that live in the player's preferences; no copy
 * is held here, so each access goes to the store. RateUsPopup.Show refuses if WasGameRateShown is
 * set, and sets it before it opens the popup.
 */
using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit;

/// <summary>Where the game can be rated, and whether the player was asked.</summary>
public sealed class RateUsSettings : ScriptableSingleton<RateUsSettings>
{
    /// <summary>
    /// Stored under these names: with another key for the second, players who were already asked
    /// would be asked again.
    /// </summary>
    public const string WasGameRatedKey = "was_game_rated", WasRateUsShownKey = "was_rate_us_shown";

    [Authored] string urlIos = "", urlAndroid = "", urlAmazon = "";

    public string UrlIos => urlIos;
    public string UrlAndroid => urlAndroid;
    public string UrlAmazon => urlAmazon;

    public bool WasGameRated
    {
        get => CustomPlayerPrefs.GetBool(WasGameRatedKey);
        set => CustomPlayerPrefs.SetBool(WasGameRatedKey, value);
    }

    public bool WasGameRateShown
    {
        get => CustomPlayerPrefs.GetBool(WasRateUsShownKey);
        set => CustomPlayerPrefs.SetBool(WasRateUsShownKey, value);
    }
}
