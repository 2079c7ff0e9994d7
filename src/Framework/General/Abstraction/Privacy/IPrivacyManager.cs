namespace Modules.General.Abstraction;

/// <summary>Asks for the player's consent, and knows whether the personal data was deleted.</summary>
public interface IPrivacyManager
{
    bool IsPrivacyButtonAvailable { get; }
    bool WasPersonalDataDeleted { get; set; }

    /// <summary>Calls back with whether the request succeeded, and the URL.</summary>
    void GetTermsAndPolicyURI(Action<bool, string?> callback);
}
