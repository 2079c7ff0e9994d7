namespace Art;

/// <summary>A chest with a lid, and treasure that appears when it opens.</summary>
static class Chest
{
    public static void Build(Rig chest)
    {
        chest.Begin();
        Treasure.ChestBox(chest.Extra("box", "body", Vector3.Zero));
        Treasure.ChestLid(chest.Extra("lid", "box", Treasure.ChestHinge));
        Treasure.Heap(chest.Prop("loot", "box", new(0, .36f, 0)), Vector3.Zero, .68f, .40f, .26f);
        for (int i = 1; i <= 5; i++) Treasure.Coin(chest.Prop($"coin{i}", "box", new(0, .42f, 0)), Vector3.Zero, .42f);
    }
}
