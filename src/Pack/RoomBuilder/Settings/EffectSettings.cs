/*
 * Holds the asset links of the room builder's effects, which readers get through IEffectSettings,
 * and keeps the effects' names beside them as constants.
 */
using Engine;
using Modules.General.HelperClasses;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

public sealed class EffectSettings : SettingsAsset, IEffectSettings
{
    public List<AssetLink> effectAssetLinks = [];

    public List<AssetLink> EffectAssetLinks => effectAssetLinks;

    /// <summary>The choices that a settings editor offers; none in the game.</summary>
    public string[] Keys => [];
}

/// <summary>The names of the room builder's effects.</summary>
public static class EffectKeys
{
    /// <summary>
    /// Each name comes from nameof, so its text equals the constant's own identifier, and renaming
    /// a constant also changes the string that its users pass on.
    /// </summary>
    public const string FxGUIButtonNextClick = nameof(FxGUIButtonNextClick);
    public const string FxGUICottageGetHammersClick = nameof(FxGUICottageGetHammersClick);
    public const string FxGUICottageGateOpenBottomShine = nameof(FxGUICottageGateOpenBottomShine);
    public const string FxGUICottageGateOpen = nameof(FxGUICottageGateOpen);
    public const string FxGUICottageHammerUse = nameof(FxGUICottageHammerUse);
    public const string FxGUICottageCharAppear = nameof(FxGUICottageCharAppear);
    public const string FxGUIChestShineInside = nameof(FxGUIChestShineInside);
}
