namespace Modules.CrossPromo;

public enum AdImpressionStatus { None = 0, NotAvailable = 1, NotSupported = 2, Busy = 3, Ok = 4 }

/// <summary>How a request to show a promotion ended.</summary>
public sealed class AdImpressionResult(AdImpressionStatus status, string placement)
{
    public AdImpressionStatus Status => status;
    public string Placement => placement;
    public bool IsWatched { get; set; }
    public bool IsClicked { get; set; }

    public override string ToString() => $"Status = '{Status}', Placement = {Placement}, Watched = {IsWatched}, Clicked = {IsClicked}";
}
