using System.Runtime.InteropServices;
using Engine;
using Modules.General.Utilities;
using Modules.General.Utilities.StorageUtility;

namespace Modules.General.HelperClasses;

/// <summary>The device's identity, without exposing the platform's identifiers.</summary>
public static class DeviceInfo
{
    public const string DefaultAdvertisingId = AdvertisingIdentifierService.DefaultAdvertisingId;

    const string DeviceIdKey = "deviceIdKey";
    const string InstallationIdKey = "installation_id";

    /// <summary>A random ID, generated once for each installation.</summary>
    public static string UUID
    {
        get
        {
            string id = StorageUtility.Instance.Load(InstallationIdKey);
            if (id.Length > 0) return id;
            id = Guid.NewGuid().ToString();
            StorageUtility.Instance.Save(InstallationIdKey, id);
            return id;
        }
    }

    public static string OperationSystemVersion => RuntimeInformation.OSDescription;

    static string DeviceIdHashSalt => FrameworkSettings.Instance.deviceIdHashSalt;

    /// <summary>
    /// Calls back with the device ID: the salted hash of the advertising identifier, or of <see cref="UUID"/> where the platform has none.
    /// It is stored and never changes.
    /// </summary>
    public static void RequestDeviceId(Action<string>? callback)
    {
        string stored = StorageUtility.Instance.Load(DeviceIdKey);
        if (stored.Length > 0) callback?.Invoke(stored);
        else if (Services.GetService<IAdvertisingIdentifier>() is { } service) service.GetAdvertisingIdentifier(CreateId);
        else CreateId("");

        void CreateId(string advertisingId)
        {
            string source = advertisingId is "" or DefaultAdvertisingId ? UUID : advertisingId;
            string id = HashUtilities.Sha1Hash(source, DeviceIdHashSalt);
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
