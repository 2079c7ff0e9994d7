using Engine;
using Engine.Rendering;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

public interface IBuilderVisualSettings
{
    ForceShowData ForceShowData { get; }

    /// <summary>The object of the first room that the tutorial's finger points at.</summary>
    string TutorialObjectKey { get; }

    /// <summary>Null, after a message, for a key without an icon.</summary>
    Sprite? GetPreviewIcon(string previewObjectKey);
}

[Authored]
public class BuilderVisualSettings : IBuilderVisualSettings
{
    public ForceShowData forceShowData = new();
    public List<PreviewIconData> previewIconsData = [];
    public string tutorialObjectKey = "";

    public ForceShowData ForceShowData => forceShowData;

    public string TutorialObjectKey => tutorialObjectKey;

    /// <summary>The choices for <see cref="tutorialObjectKey"/>.</summary>
    public string[] Keys => BuilderSettingsHub.ObjectKeys;

    public Sprite? GetPreviewIcon(string previewObjectKey) => FindPreviewData(previewObjectKey)?.sprite;

    public virtual PreviewIconData? FindPreviewData(string objectKey)
    {
        var found = previewIconsData.Find(data => data.previewObjectKey == objectKey);
        if (found == null) CustomDebug.Log($"Missing preview data for key: {objectKey}");
        return found;
    }
}

/// <summary>The timing of a forced entry, in seconds. It is for the flow that stages one; the builder reads none of it.</summary>
[Authored]
public class ForceShowData
{
    public FactorAnimation fadeAnimation = new();
    public float beginInteractableDelay, tapDelay, tapDuration, afterTapEndDelay;
}

[Authored]
public class PreviewIconData
{
    /// <summary>The id of a skin's content reward.</summary>
    public string previewObjectKey = "";
    public Sprite? sprite;
}
