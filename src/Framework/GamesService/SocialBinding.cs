using System.Diagnostics.CodeAnalysis;
using Modules.General.Abstraction.GooglePlayGameServices;

namespace Modules.General.GooglePlayGameServices;

/// <summary>Achievements, scores and leaderboards reach the service through the social object that made them.</summary>
static class SocialBinding
{
    /// <summary>Whether there is such an object. If not, logs the error and fails the request.</summary>
    public static bool IsBound([NotNullWhen(true)] this ISocialGpgs? social, string error, Action<bool>? callback)
    {
        if (social != null) return true;
        CustomDebug.LogError(error);
        callback?.Invoke(false);
        return false;
    }
}
