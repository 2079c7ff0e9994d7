using Modules.General.HelperClasses;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>The settings of the room builder.</summary>
public interface IBuilderSettings
{
    IBuilderVisualSettings Visual { get; }

    IBuilderRoomSettings Rooms { get; }

    IBuilderObjectSettings Objects { get; }

    IEffectSettings Effects { get; }

    /// <summary>For hosts; the builder itself doesn't read it.</summary>
    string[] BuilderUsedCurrencyKeys { get; }

    /// <summary>The meta key under which the rooms draw from the rewards pool.</summary>
    string MetaName { get; }
}

/// <summary>The settings asset, "content/BuilderSettingsHub.json".</summary>
public sealed class BuilderSettingsHub : ScriptableSingleton<BuilderSettingsHub>, IBuilderSettings
{
    public BuilderVisualSettings visual = new();
    public BuilderRoomSettings rooms = new();
    public BuilderObjectSettings objects = new();
    public EffectSettings effects = new();
    public string[] builderUsedCurrencyKeys = [];
    public string metaName = "";

    /// <summary>The click of a <see cref="ButtonSound"/> that has no clip of its own.</summary>
    public SoundSettings defaultButtonSound = new();

    public static string[] ObjectKeys => Instance.objects.Keys;

    public IBuilderVisualSettings Visual => visual;

    public IBuilderRoomSettings Rooms => rooms;

    public IBuilderObjectSettings Objects => objects;

    public IEffectSettings Effects => effects;

    public string[] BuilderUsedCurrencyKeys => builderUsedCurrencyKeys;

    public string MetaName => metaName;
}
