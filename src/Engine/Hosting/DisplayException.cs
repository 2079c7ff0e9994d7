namespace Engine.Hosting;

/// <summary>No window can be opened. The message is a sentence for the user.</summary>
public sealed class DisplayException(string message) : Exception(message);
