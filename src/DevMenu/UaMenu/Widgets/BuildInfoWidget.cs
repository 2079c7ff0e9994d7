using Engine;
using Engine.Interface;
using Modules.General.HelperClasses;

namespace UaMenu.V2;

/// <summary>The version, build number and source branch of the running build. What the build didn't record is empty.</summary>
public sealed class BuildInfoModel : WidgetModel
{
    internal static readonly string AppVersion = typeof(BuildInfoModel).Assembly.GetName().Version!.ToString(fieldCount: 3);

    public override bool ShouldBeSerialized { get; set; }

    public string Version => AppVersion;
    public string Build => BuildInfo.GetInfoByKey(BuildInfo.BuildNumberKey);
    public string Branch => BuildInfo.GetInfoByKey(BuildInfo.BranchKey);
}

public sealed class BuildInfoView : WidgetView
{
    [Authored] public Label versionText = null!, buildText = null!, branchText = null!;

    public override void Init(WidgetModel model)
    {
        if (model is not BuildInfoModel info) return;
        versionText.Text = $"Version = {info.Version}";
        buildText.Text = $"Build = {info.Build}";
        branchText.Text = $"Branch = {info.Branch}";
    }
}
