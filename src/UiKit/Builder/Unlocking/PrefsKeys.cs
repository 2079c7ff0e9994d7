namespace Modules.UiKit.Builder;

/// <summary>The fixed words of the builder's preference keys.</summary>
static class PrefsKeys
{
    public static class Builder
    {
        public const string ItemUnlocked = "builder_item_unlocked_";
        public const string LocationUnlocked = "builder_location_unlocked_";
        public const string LocationQueued = "builder_location_queued_";
    }

    public static class Decor
    {
        public const string Item = "decor_";
        public const string QuantityUnlocked = "decor_quantity_unlocked";
        public const string IsNewObjects = "is_new_objects";
    }
}
