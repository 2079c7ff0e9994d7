using Engine;

/// <summary>A sound that <see cref="SoundsManager"/> plays by name: its variants and rules. Times are in seconds.</summary>
[Authored]
public sealed class SoundItem
{
    public const float MIN_TIME_BETWEEN_PLAY_CALLS = .05f;

    public string Name = "";
    public SoundLoopMode Loop;

    /// <summary>Stored with the item; no sound object reads it.</summary>
    public int loopSequenceCount;

    /// <summary>False marks new sound objects to survive scene loads. A child is still destroyed with its parent.</summary>
    public bool DestroyOnLoad = true;

    public float Volume = 1;
    public SoundPickSubItemMode SubItemPickMode = SoundPickSubItemMode.RandomNotSameTwice;

    /// <summary>How many instances may play at once; 0 for any number.</summary>
    public int MaxInstanceCount;

    /// <summary>At that limit, skips the new play instead of stopping the oldest.</summary>
    public bool SkipWhenExeeded;

    /// <summary>Added to each variant's delay.</summary>
    public float Delay;

    /// <summary>Above 0, an instance plays the item again after this time and fades out; variants in sequence make a playlist.</summary>
    public float OverlapTime;

    public float MinTimeBetweenPlays = MIN_TIME_BETWEEN_PLAY_CALLS;

    /// <summary>The two distances below replace those of the parameter set.</summary>
    public bool overrideAudioSourceSettings;

    public float audioSource_MinDistance = 1;
    public float audioSource_MaxDistance = 500;

    /// <summary>Game time between the variants of a simultaneous play; below 0 all start at once.</summary>
    public float delayBetweenSubItemsInSequence = -1;

    /// <summary>Replaces the category's and the manager's parameter set.</summary>
    public SoundSettings? SoundSettingsOverride;

    public SoundSubItem[] subItems = [];

    /// <summary>The manager's system time at the last play.</summary>
    [NonSerialized] internal double lastPlayedTime = -1;

    [NonSerialized] int lastChosen = -1;
    [NonSerialized] SoundsCategory? category;

    /// <summary>The owner; null until it is initialized.</summary>
    public SoundsCategory? Category => category;

    /// <summary>Picks the variant for one play. An only variant is picked in every mode.</summary>
    /// <returns>An array of that one variant, or null if none is picked.</returns>
    public SoundSubItem[]? ChooseSubItems(SoundPickSubItemMode pickMode)
    {
        int? index = (subItems.Length, pickMode) switch
        {
            (0, _) => null,
            (1, _) => 0,
            (_, SoundPickSubItemMode.Random) => ChooseRandomSubitem(allowSameElementTwiceInRow: true),
            (_, SoundPickSubItemMode.RandomNotSameTwice) => ChooseRandomSubitem(allowSameElementTwiceInRow: false),
            (_, SoundPickSubItemMode.Sequence or SoundPickSubItemMode.Simultaneously) => ChooseNextSubItem(subItems.Length),
            _ => null,
        };
        if (index == null) return null;
        lastChosen = index.Value;
        return [subItems[lastChosen]];
    }

    /// <summary>The index after the last pick's, or 0 past the end.</summary>
    public int ChooseNextSubItem(int length) => lastChosen + 1 < length ? lastChosen + 1 : 0;

    /// <summary>An index drawn by the variants' probabilities.</summary>
    public int ChooseRandomSubitem(bool allowSameElementTwiceInRow)
    {
        if (subItems.Length <= 1) return 0;
        int excluded = allowSameElementTwiceInRow || lastChosen >= subItems.Length ? -1 : lastChosen;
        float excludedShare = excluded < 0 ? 0 : SummedUpTo(excluded) - SummedUpTo(excluded - 1);
        float draw = GameRandom.Range(0, 1 - excludedShare);
        for (int i = 0; i < subItems.Length - 1; i++)
        {
            // Where no other variant has any chance, the last pick is repeated after all.
            if (i == excluded && excludedShare >= 1) return i;
            if (i != excluded && draw < SummedUpTo(i) - (i > excluded ? excludedShare : 0)) return i;
        }
        return subItems.Length - 1;
    }

    public void ResetLastChosen() => lastChosen = -1;

    /// <summary>Does nothing: <see cref="StreamingAudioBuffer"/> unloads the clips.</summary>
    public void UnloadAudioClip() { }

    internal void Initialize(SoundsCategory owner)
    {
        category = owner;
        float total = subItems.Sum(subItem => subItem.Probability);
        float running = 0;
        foreach (var subItem in subItems)
        {
            subItem.Initialize(this);
            running += subItem.Probability;
            subItem.SummedProbability = running / total;
        }
    }

    float SummedUpTo(int index) => index < 0 ? 0 : subItems[index].SummedProbability;
}
