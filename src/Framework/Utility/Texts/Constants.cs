/// <summary>Marks inside texts that whoever shows them replaces.</summary>
public static class Constants
{
    /// <summary>Colours the text that follows.</summary>
    public static class TextColorTags
    {
        public const string GRAY = "^C666666FF", GREEN = "^C64B804FF", BLUE = "^C0EB0EAFF", YELLOW = "^CFFFF00FF", WHITE = "^CFFFFFFFF",
            LIGHT_GRAY = "^CBBBBBBFF", LIGHT_GREEN = "^C439A04AA", LIGHT_GRAY_SECOND_VERSION = "^C666666AA",
            LIGHT_BLUE_SECOND_VERSION = "^C0EB0EAAA", PERKS_DESK_GRAY = "^C5778A6FF";
    }

    public static class LocalizationTags
    {
        public const string LINE = "%tag_line%", COMMA = "%tag_comma%", USER = "%tag_user%", TARGET = "%tag_target%", TYPE = "%tag_type%",
            KEY = "%tag_key%", NUMBER = "%tag_number%", START_COLOR = "%tag_start_color%", END_COLOR = "%tag_end_color%";
    }
}
