namespace Gameplay;

/// <summary>The ways in which the hero can beat a goblin.</summary>
public enum GoblinSceneVariant { None, HandHit, SwordHit, SwordInToe, ScaryGoblin, Threatening }
