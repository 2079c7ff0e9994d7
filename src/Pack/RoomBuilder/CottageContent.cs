/*
 * Registers the builder screen's template and compares the settings with the room plans and
 * currencies that the template is built from. Check goes through the rooms, the furniture, the
 * residents' icons and the tutorial's object in turn. A problem is added to the report without
 * ending the check, so one run can list several.
 */
using Art.Events;
using Engine;

namespace Modules.UiKit.FlowKit.Tessel.Builder;

/// <summary>Registers the template of the room builder's screen, and checks the settings that belong to it.</summary>
sealed class CottageContent : ContentModule
{
    public override void Register() => UiItemTemplate.RegisterScreen<UiBuilderScreen>(UiScreenType.Builder2D, CottageTemplate.Build);

    public override void Check(ContentReport report)
    {
        const int MaxUpgrades = 99;
        // Asked before Instance is read; without settings there is nothing to compare.
        if (!BuilderSettingsHub.DoesInstanceExist) return;
        var settings = BuilderSettingsHub.Instance;
        var plans = RoomPlan.All;

        // The sorted keys must match the whole range: with three plans, 0, 1, 2 passes, while 0, 2
        // or 0, 1, 3 is reported.
        if (!settings.rooms.roomsData.Keys.Order().SequenceEqual(Enumerable.Range(0, plans.Count)))
            Report($"The cottage needs the rooms 0 to {plans.Count - 1}.", "roomsData");
        foreach (var room in settings.rooms.roomsData.Values) CheckAmount(room.passiveCurrencyData, room.roomName);

        foreach (string key in plans.SelectMany(static plan => plan.Furniture, static (_, item) => item.Key))
        {
            // The chain stops at the first problem of a key, so data is used only when an entry
            // was found.
            if (!settings.objects.objects.TryGetValue(key, out var data)) Report($"The object \"{key}\" has no entry.", "objects");
            else if (data.needUpgrades is < 1 or > MaxUpgrades) Report($"\"{key}\" must need 1 to {MaxUpgrades} upgrades.", key);
            else CheckAmount(data.completeReward, key);
        }
        foreach (var plan in plans.Where(plan => settings.Visual.GetPreviewIcon(plan.Resident.RewardId) == null))
            Report($"The resident \"{plan.Resident.RewardId}\" has no preview icon.", "previewIconsData");
        if (!plans[0].Furniture.Any(item => item.Key == settings.Visual.TutorialObjectKey))
            Report("The tutorial's object must stand in the first room.", "tutorialObjectKey");

        void CheckAmount(CurrencyData data, string owner)
        {
            // An amount of 0 fails, and so does a currency without a counter in the screen's bar.
            if (data.amount < 1 || !CottageTemplate.Currencies.Contains(data.currencyKey))
                Report($"\"{owner}\" must pay at least 1 of {string.Join(", ", CottageTemplate.Currencies)}.", owner);
        }

        void Report(string problem, string near) => report.Add(BuilderSettingsHub.FileName, problem, near);
    }
}
