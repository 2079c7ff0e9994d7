/*
 * Shows a switch for the test URL, a list of groups and a reset button, and passes the operator's
 * choices to the A/B-test service. Init binds the three child views, with only the default group
 * in the list. InitializeGroups then runs on enabling and on each frame, and fills the list once
 * the service is ready. Changes end in the shared popup asking for a restart, which the operator
 * can silence for the switch and the list.
 */
using Engine;
using Modules.AbTest;
using Modules.General;
using Modules.General.Abstraction;
using Newtonsoft.Json.Linq;
using UaMenu.Constants;

namespace UaMenu.V2;

/// <summary>Pins the device to an A/B-test group. Switching the group and resetting it delete all preferences.</summary>
public sealed class AbTestModel : WidgetModel
{
    public Action? onGroupChanged, onReset;

    /// <summary>
    /// Replaces the base's default of true with false, so the model stays out of the saved file
    /// unless a caller sets this.
    /// </summary>
    public override bool ShouldBeSerialized { get; set; }
}

public sealed class AbTestView : WidgetView
{
    [Authored] public TumblerView testUrlTumbler = null!;
    [Authored] public DropdownView groupsDropdown = null!;
    [Authored] public ButtonView resetButton = null!;

    TumblerModel testUrlModel = null!;
    DropdownModel? groupsModel;
    ButtonModel? resetModel;
    /// <summary>
    /// Both notification flags live only in this view, so a new view shows the messages again.
    /// </summary>
    bool groupsInitialized, dontShowTestUrlNotification, dontShowGroupNotification;
    string? localManifestETag;
    IAbTestService? abTestInstance;
    AbTestModel? abTestModel;

    /// <summary>The registered service, or else the one for code that runs without the initialization queue.</summary>
    public IAbTestService AbTestServiceInstance => abTestInstance ??= Services.GetService<IAbTestService>() ?? AbTestService.Instance;

    public override void Init(WidgetModel model)
    {
        abTestModel = model as AbTestModel;
        var service = AbTestServiceInstance;
        testUrlModel = testUrlTumbler.Bind(
            new TumblerModel { Label = Labels.UseTestUrl, Value = service.ShouldUseTestUrl, onChange = OnTestUrlToggleChanged });
        groupsModel = groupsDropdown.Bind(new DropdownModel { Label = Labels.AbTestGroup, Options = [service.GetDefaultGroupName()] });
        resetModel = resetButton.Bind(new ButtonModel { Label = Labels.ResetAbTest, Button = Labels.Reset, onClick = ResetAbTestData });
    }

    protected override void OnEnabled() => InitializeGroups();

    protected override void OnFrame() => InitializeGroups();

    static void AskForRestart(Action<bool>? onClosed) => DevContent.Instance.popup.Show(Labels.ReloadMessage, onClosed);

    void InitializeGroups()
    {
        // On a visible page the view is enabled before it is initialized.
        if (groupsInitialized || groupsModel == null || !AbTestServiceInstance.IsReady) return;
        // A null at any level of the manifest means no groups, which leaves the default one alone
        // in the list.
        var groups = AbTestServiceInstance.RemoteManifestModel?.AbTest?.Data?.Properties() ?? [];
        // Set before the stored data is read, so a failure there is logged once and not again on
        // every frame.
        groupsInitialized = true;
        // The default group must stay first, since OnTestGroupChanged takes index 0 for it.
        groupsModel.Options = [AbTestServiceInstance.GetDefaultGroupName(), .. groups.Select(group => group.Name)];
        try
        {
            SelectStoredGroup(groupsModel);
        }
        catch (Exception error)
        {
            Log.Exception(error);
            Log.Error("Failed to parse AB Test manifest.");
        }
        // Attached only after the stored group was selected. Otherwise that selection could run
        // OnTestGroupChanged and delete the preferences.
        groupsModel.onIndexChange = OnTestGroupChanged;
    }

    void SelectStoredGroup(DropdownModel list)
    {
        var data = AbTestServiceInstance.LoadServiceData();
        if (data.ManifestData == null || data.GetManifestInfo() is not { } stored) return;
        localManifestETag = stored.ETag;
        if (stored.AbTestGroupName is not { } group) return;
        // A stored group that the manifest doesn't list is appended, so it can still be shown:
        // with two options in the list, it gets index 2.
        if (!list.Options.Contains(group)) list.Options = [.. list.Options, group];
        list.Value = Array.IndexOf(list.Options, group);
    }

    void OnTestUrlToggleChanged(bool state)
    {
        AbTestServiceInstance.ShouldUseTestUrl = state;
        if (!dontShowTestUrlNotification) AskForRestart(OnTestUrlNotificationClosed);
    }

    void OnTestUrlNotificationClosed(bool dontShowAgain) => dontShowTestUrlNotification = dontShowAgain;

    void OnTestGroupChanged(int index)
    {
        var service = AbTestServiceInstance;
        var remote = service.RemoteManifestModel;
        string group = groupsModel!.Options[index];
        // First of all, since the choice itself is stored in the preferences.
        Preferences.DeleteAll();
        // The default group is stored as no manifest and no group, with just the entity tag.
        if (index == 0) service.SetManifest(null, null, null, localManifestETag);
        else service.SetManifest(remote, group, remote?.AbTest?.Data?[group] as JObject, localManifestETag);
        // The entity tag is kept, so the server won't send the list of groups again.
        if (remote is AbTestManifestModel cached) DataStateService.Instance.Set(ApiClient.ManifestStorageKey, cached);
        // DeleteAll removed this setting as well, so it is written back from the switch. The flush
        // comes before the callback and the popup, so the new state is stored by then.
        service.ShouldUseTestUrl = testUrlModel.Value;
        Preferences.Flush();
        abTestModel?.onGroupChanged?.Invoke();
        if (!dontShowGroupNotification) AskForRestart(OnGroupNotificationClosed);
    }

    void OnGroupNotificationClosed(bool dontShowAgain) => dontShowGroupNotification = dontShowAgain;

    void ResetAbTestData()
    {
        AbTestServiceInstance.ResetAbTestData();
        // The reset clears the preferences, so the switch's state is put back to match what the
        // operator sees.
        AbTestServiceInstance.ShouldUseTestUrl = testUrlModel.Value;
        abTestModel?.onReset?.Invoke();
        // Without a callback the popup's answer is dropped, so this message appears after every
        // reset.
        AskForRestart(null);
    }
}
