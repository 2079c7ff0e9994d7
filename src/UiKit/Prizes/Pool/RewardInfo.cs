using Engine;

namespace Modules.UiKit;

/// <summary>An item that the pool may hand out.</summary>
[Authored]
public sealed class RewardInfo
{
    [Authored] string id = "";
    [Authored] bool isActive = true;

    public RewardInfo() { }

    public RewardInfo(string id, bool isActive = true)
    {
        this.id = id;
        this.isActive = isActive;
    }

    public string Id => id;

    /// <summary>An inactive entry stays in its list but is never drawn.</summary>
    public bool IsActive => isActive;
}
