/// <summary>A state of the whole game, with scenes of its own: the lobby, or a level.</summary>
public abstract class Room;
