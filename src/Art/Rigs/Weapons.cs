namespace Art;

/// <summary>
/// Weapons that act by themselves beside the hero. They are put down turned to the right, as he strikes, so they are
/// modelled and move along z: -1 is one step towards his enemy.
/// </summary>
static class Weapons
{
    public static void Sword(Rig rig)
    {
        rig.Begin();
        var sword = rig.AddProp("sword", "body").Place(0, 0, 0, turnY: 90);
        Clothes.Blade(sword);
    }

    public static void Hammer(Rig rig)
    {
        rig.Begin();
        var hammer = rig.AddProp("hammer", "body").Place(0, 0, 0, turnY: 90);
        hammer.Paint(Palette.WoodDark).Beam(new(0, -.10f, 0), new(0, .70f, 0), .085f, .085f, .04f);
        hammer.Paint(Palette.Coat).Ring(new(0, -.06f, 0), .05f, .025f);
        hammer.Paint(Palette.Wood).Box(.62f, .34f, .34f, .07f, new(0, .78f, 0));
        foreach (int side in new[] { -1, 1 }) hammer.Paint(Palette.Gold, .5f).Box(.09f, .38f, .38f, .05f, new(side * .25f, .78f, 0));
    }
}
