/// <summary>Shows the game's message boxes.</summary>
public sealed class UIMessages : UIMessagesBase;
