using Engine;
using Newtonsoft.Json;

namespace Modules.CrossPromo;

public enum ContentProviderItemStatus { Empty = 0, Downloading = 1, Ready = 2, Expired = 3 }

/// <summary>The cache's entry for one address. Times are UTC.</summary>
public sealed class ContentProviderItem
{
    public ContentFileDescriptor? FileDescriptor { get; set; }
    public DateTime ExpirationDate { get; set; } = NextExpirationDate;
    public DateTime LastUseTime { get; set; } = Time.UtcNow;

    /// <summary>The result of the running download, which further requests share; null while none runs.</summary>
    [JsonIgnore] public TaskCompletionSource<IContentFileDescriptor?>? TaskCompletionSource { get; set; }

    [JsonIgnore] public bool IsExpired => FileDescriptor != null && Time.UtcNow > ExpirationDate;
    [JsonIgnore] public bool IsDownloading => TaskCompletionSource != null;

    [JsonIgnore]
    public ContentProviderItemStatus Status => IsDownloading ? ContentProviderItemStatus.Downloading
        : FileDescriptor == null ? ContentProviderItemStatus.Empty
        : IsExpired ? ContentProviderItemStatus.Expired : ContentProviderItemStatus.Ready;

    internal static DateTime NextExpirationDate => Time.UtcNow.AddDays(Constants.FileExpirationTime);
}
