/*
 * Accepts local notifications, each described by one NotificationData value.
 */
namespace Modules.General.Abstraction;

public interface INotificationManager
{
    void RegisterLocalNotification(NotificationData notification);
}
