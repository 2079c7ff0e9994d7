using Art.Controls;
using Engine.Interface;
using Modules.General.Abstraction;
using Showcases.Online;

namespace Showcases.Advertising;

/// <summary>A page that lists what an advertising manager reports and answers, with a row of buttons that ask it for ads.</summary>
sealed class AdBoard
{
    const float ButtonWidth = 320, ButtonHeight = 80, ColumnX = 170, FirstRowY = 200, RowHeight = 96;

    readonly IAdvertisingManager ads;
    readonly RectTransform stage;
    readonly List<string> lines = [];
    int buttons;

    public AdBoard(string title, IAdvertisingManager ads, int visibleLines)
    {
        this.ads = ads;
        Page = StatusBoard.Make(title);
        Page.AddSheet("The manager", visibleLines, () => lines);
        stage = Kit.DesignFrame(Page.Transform);
        ads.OnAdRespond += (module, result) => lines.Add($"{module} loaded: {result}");
        ads.OnAdShow += (module, result) => lines.Add($"{module} shown: {result}");
        ads.OnAdHide += (module, result) => lines.Add($"{module} hidden: {result}");
        ads.OnAdClick += module => lines.Add($"{module} clicked");
    }

    public StatusBoard Page { get; }

    /// <summary>Buttons fill two columns from the bottom up.</summary>
    public void AddButton(string text, Action press, Tone? tone = null)
    {
        var button = Kit.Button(stage, text, tone, ButtonWidth, ButtonHeight);
        button.Rect.At(Anchors.Bottom, buttons % 2 == 0 ? -ColumnX : ColumnX, FirstRowY + buttons / 2 * RowHeight);
        button.Clicked += press;
        buttons++;
    }

    public void AddRequest(string text, AdModule module) => AddButton(text, () => Request(module), Tone.Go);

    /// <summary>A button for each thing that can be done with the three modules.</summary>
    public void AddAllRequests()
    {
        AddRequest("Show banner", AdModule.Banner);
        AddButton("Hide banner", () => ads.TryHideAdByModule(AdModule.Banner));
        AddRequest("{video} Video", AdModule.RewardedVideo);
        AddRequest("Interstitial", AdModule.Interstitial);
    }

    public void Request(AdModule module) =>
        ads.TryShowAdByModule(module, AdPlacementType.DefaultPlacement, result => lines.Add($"The request for {module} got: {result}"));
}
