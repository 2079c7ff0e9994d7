using Engine;

using var world = new World();
world.Advance(0);
