using System.Runtime.InteropServices;
using Engine;
using Modules.General.Utilities;
using Modules.General.Utilities.StorageUtility;

namespace Modules.General.HelperClasses;

/// <summary>Who this device is, without telling anybody its real identifiers.</summary>
public static class DeviceInfo
{
    public const string DefaultAdvertisingId = AdvertisingIdentifierService.DefaultAdvertisingId;

    const string DeviceIdKey = "deviceIdKey";
    const string InstallationIdKey = "installation_id";

    /// <summary>Made once for each installation.</summary>
    public static string UUID
    {
        get
        {
            string id = StorageUtility.Instance.Load(InstallationIdKey);
            if (id.Length == 0) StorageUtility.Instance.Save(InstallationIdKey, id = Guid.NewGuid().ToString());
            return id;
        }
    }

    public static string OperationSystemVersion => RuntimeInformation.OSDescription;

    /// <summary>
    /// Gives the salted hash of the advertising identifier, or, where the platform has none, of the installation's own
    /// identifier. Once made, it stays.
    /// </summary>
    public static void RequestDeviceId(Action<string>? callback)
    {
        string known = StorageUtility.Instance.Load(DeviceIdKey);
        if (known.Length > 0) callback?.Invoke(known);
        else if (Services.GetService<IAdvertisingIdentifier>() is { } service) service.GetAdvertisingIdentifier(Make);
        else Make("");

        void Make(string advertisingId)
        {
            string source = advertisingId is "" or DefaultAdvertisingId ? UUID : advertisingId;
            string id = HashUtilities.Sha1Hash(source, FrameworkSettings.Instance.deviceIdHashSalt);
            StorageUtility.Instance.Save(DeviceIdKey, id);
            callback?.Invoke(id);
        }
    }

    /// <param name="delay">Milliseconds between two checks for the platform's answer.</param>
    public static async Task<string> RequestDeviceIdAsync(int delay = 250)
    {
        string? deviceId = null;
        RequestDeviceId(id => deviceId = id);
        while (deviceId == null) await MainThread.Delay(delay / 1000f);
        return deviceId;
    }
}
