namespace Modules.UiKit.Builder;

/// <summary>Beginnings of the builder's preference keys.</summary>
static class PrefsKeys
{
    public static class Builder
    {
        public const string ItemUnlocked = "builder_item_unlocked_";
        public const string LocationUnlocked = "builder_location_unlocked_";
        public const string LocationQueued = "builder_location_queued_";
    }
}
