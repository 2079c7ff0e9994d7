using Engine;

namespace Modules.UiKit;

/// <summary>An item that the pool may hand out.</summary>
[Authored]
public sealed class RewardInfo
{
    [Authored] string id = "";
    [Authored] bool isActive = true;

    public RewardInfo() { }

    public RewardInfo(string id, bool isActive = true) => (this.id, this.isActive) = (id, isActive);

    public string Id => id;

    /// <summary>Off keeps it in its list, but nobody gets it.</summary>
    public bool IsActive => isActive;
}
