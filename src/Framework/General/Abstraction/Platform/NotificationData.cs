/*
 * Bundles the text, time and optional extras of one notification into a value that
 * INotificationManager takes.
 */
namespace Modules.General.Abstraction;

/// <summary>One local notification.</summary>
public struct NotificationData(string notificationId, string notificationText, DateTime fireDate, int notificationShowCount,
    string? notificationTitle = null, string? intentData = null)
{
    /// <summary>
    /// A default value skips the constructor, which leaves even the non-nullable strings null.
    /// </summary>
    public string notificationId = notificationId;
    public string? notificationTitle = notificationTitle;
    public string notificationText = notificationText;
    public DateTime fireDate = fireDate;
    public int notificationShowCount = notificationShowCount;
    public string? intentData = intentData;
}
