namespace Art;

/// <summary>A chest with a lid, and treasure that appears when it opens.</summary>
static class Chest
{
    public static void Build(Rig chest)
    {
        chest.Begin();
        Treasure.ChestBox(chest.AddBone("box", "body", Vector3.Zero));
        Treasure.ChestLid(chest.AddBone("lid", "box", Treasure.ChestHinge));
        Treasure.Heap(chest.AddProp("loot", "box", new(0, .36f, 0)), Vector3.Zero, .68f, .40f, .26f);
        for (int i = 1; i <= 5; i++) Treasure.Coin(chest.AddProp($"coin{i}", "box", new(0, .42f, 0)), Vector3.Zero, .42f);
    }
}
