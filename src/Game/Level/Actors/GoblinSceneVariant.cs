namespace Gameplay;

/// <summary>How the hero deals with a goblin.</summary>
public enum GoblinSceneVariant { None, HandHit, SwordHit, SwordInToe, ScaryGoblin, Threatening }
