using Modules.General.Abstraction;
using Modules.General.InitializationQueue;
using Modules.General.Utilities;

namespace Modules.Privacy;

/// <summary>Asks for no consent, since this build gathers nothing that would need it.</summary>
[InitQueueService(-100, typeof(IPrivacyManager), typeof(IAdvertisingIdentifier))]
public sealed class QvPrivacyManager : IPrivacyManager
{
    public bool IsPrivacyButtonAvailable => false;
    public bool WasPersonalDataDeleted { get; set; }
    public void GetTermsAndPolicyURI(Action<bool, string?> callback) => callback(false, null);
}
