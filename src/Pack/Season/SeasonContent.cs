/*
 * Ties the season's screen types, info window and asset names to the methods that build them.
 * Register passes those methods on and calls none of them itself, so the objects are made by
 * whoever asks for a screen or an asset name later.
 */
using Engine;

namespace Modules.UiKit.FlowKit.Tessel;

/// <summary>
/// Registers the templates of the season: its track with badges and cells, its announcement, its explanation, and its main rewards
/// for the header.
/// </summary>
public sealed class SeasonContent : ContentModule
{
    /// <summary>Templates for <see cref="ISeasonEventSettings.MainRewardPreview"/>.</summary>
    public const string PetPreview = "Pack/Season/PetPreview", GemsPreview = "Pack/Season/GemsPreview";

    /// <summary>
    /// These names are for use inside the assembly; the two previews above are public so that a
    /// host can put them into its settings.
    /// </summary>
    internal const string LevelBadge = "Pack/Season/LevelBadge";
    internal const string SimpleCell = "Pack/Season/SimpleCell", PassCell = "Pack/Season/PassCell";
    internal const string MainCell = "Pack/Season/MainCell", BonusCell = "Pack/Season/BonusCell";

    public override void Register()
    {
        UiItemTemplate.RegisterScreen<UiSeasonEventScreen>(UiScreenType.SeasonEvent, SeasonTemplate.Build);
        UiItemTemplate.RegisterScreen<SeasonEventPreviewScreen>(UiScreenType.SeasonPreview, SeasonPreviewTemplate.Build);
        // Title and size repeat the constants of SeasonInfoLayout, whose rows and button are laid
        // out for this window.
        UiItemTemplate.RegisterWindow<InfoPopup>(
            UiPopupType.Info, "HOW TO PLAY", width: 620, height: 760, hasClose: true, SeasonInfoTemplate.Build);
        Assets.Register(LevelBadge, LevelBadgeTemplate.Make);
        Assets.Register(SimpleCell, SeasonCellTemplate.MakeSimple);
        Assets.Register(PassCell, SeasonCellTemplate.MakePass);
        Assets.Register(MainCell, SeasonCellTemplate.MakeMain);
        Assets.Register(BonusCell, SeasonCellTemplate.MakeBonus);
        Assets.Register(PetPreview, SeasonHeaderTemplate.BuildPet);
        Assets.Register(GemsPreview, SeasonHeaderTemplate.MakeGems);
    }
}
