using Modules.UiKit.FlowKit;

namespace Modules.UiKit;

public enum GalleryScrollDirection { Default = 0, Horizontal = 1, Vertical = 2 }

/// <summary>The settings of the gallery. A tab's id is the name of its pool list.</summary>
public interface IGallerySettings : IBeforeScreenSettings, IAfterScreenSettings
{
    /// <summary>Credits an item that was bought on a tab.</summary>
    Action<string, Reward>? OnItemOpened { get; }
    Action<string, Reward>? OnItemSelected { get; }

    /// <summary>May adjust the tabs, which are still in the pool's order, before they are shown.</summary>
    Action<List<GalleryTabData>>? OnDataPrepared { get; }

    /// <summary>The coins for one video.</summary>
    int Reward { get; }

    /// <summary>The columns of the grid; 0 keeps those of the template.</summary>
    int RowsCount { get; }
    GalleryScrollDirection ScrollDirection { get; }

    /// <summary>Null or empty keeps that of the template.</summary>
    string? Title { get; }
    int SelectedTab { get; }

    /// <summary>Called with the placement and the coins after a video.</summary>
    Action<string, int>? AdvertisingRewardCallback { get; }

    /// <summary>A negative amount spends.</summary>
    Action<int> AddCurrency { get; }
    Func<int> GetCurrency { get; }
}

/// <inheritdoc cref="IGallerySettings"/>
public sealed class GallerySettings : IGallerySettings
{
    public Action<string, Reward>? OnItemOpened { get; set; }
    public Action<string, Reward>? OnItemSelected { get; set; }
    public Action<List<GalleryTabData>>? OnDataPrepared { get; set; }
    public int Reward { get; set; }
    public int RowsCount { get; set; }
    public GalleryScrollDirection ScrollDirection { get; set; }
    public string? Title { get; set; }
    public int SelectedTab { get; set; }
    public Action<string, int>? AdvertisingRewardCallback { get; set; }
    public Action<int> AddCurrency { get; set; } = null!;
    public Func<int> GetCurrency { get; set; } = null!;
    public string? BeforeScreenAdPlacement => "GalleryOpen";
    public string? AfterScreenAdPlacement => "GalleryClose";
    public bool ShouldUseTransitionOnInterstitial => false;
    public int TransitionViewIndex => 0;
}
