namespace Gameplay;

/// <summary>What the player has got in this level so far.</summary>
public sealed class GameplaySession
{
    int keys;

    public bool IsCanAddKeys(int count) => true;

    public bool AddKeys(int count)
    {
        keys += count;
        return true;
    }
}
