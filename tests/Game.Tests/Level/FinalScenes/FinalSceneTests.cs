using Engine;
using Gameplay;
using Gameplay.Character;
using Gameplay.Construction;
using static Gameplay.Construction.ConstructionFinalScene;

namespace Game.Tests.Level.FinalScenes;

public sealed class FinalSceneTests : GameTest
{
    [Theory]
    [InlineData(TargetSceneType.UsingForcedType, "Princess", 1, true, CurrentSceneType.Princess)]
    [InlineData(TargetSceneType.UsingForcedType, "intro", 1, true, CurrentSceneType.Intro)]
    [InlineData(TargetSceneType.UsingForcedType, "intro", 2, true, CurrentSceneType.Princess)]
    [InlineData(TargetSceneType.UsingForcedType, "artifact", 2, true, CurrentSceneType.Artifact)]
    [InlineData(TargetSceneType.UsingForcedType, "artifact", 2, false, CurrentSceneType.Chest)]
    [InlineData(TargetSceneType.UsingForcedType, "picnic", 2, true, CurrentSceneType.Chest)]
    [InlineData(TargetSceneType.UsingForcedType, null, 2, true, CurrentSceneType.Chest)]
    [InlineData(TargetSceneType.Artifact_FallbackPrincess, "chest", 2, false, CurrentSceneType.Princess)]
    [InlineData((TargetSceneType)99, "princess", 2, true, CurrentSceneType.Chest)]
    public void TheWantedTypeAndTheChainSelectTheScene(
        TargetSceneType wanted, string? forced, int level, bool hasArtifacts, CurrentSceneType expected)
    {
        Env.Instance.Inventory.SetLevel(level);
        var artifacts = Env.Instance.Inventory.Artifact;
        if (!hasArtifacts) foreach (var item in artifacts.GetAllUnpurchased()) artifacts.TryAddPurchased(item);
        var scene = new SceneObject("Scene").AddComponent<ConstructionFinalScene>();
        scene.WantedSceneType = wanted;
        Assert.Equal(expected, scene.PrepareSceneType(forced));
    }

    [Fact]
    public void AMissingSceneFallsBackToTheChest()
    {
        var scene = new SceneObject("Scene").AddComponent<ConstructionFinalScene>();
        scene.WantedSceneType = TargetSceneType.UsingForcedType;
        scene.FinalObject_Chest = "finals/Chest";
        scene.Init("history", null);
        scene.Init("bonuslevel", null);
        Assert.Equal(2, TakeErrors().Length);
        Assert.IsType<ConstructionFinalSceneChest>(scene.CurrentSceneFinalVariant);
        Assert.Equal((CurrentSceneType.Chest, false), (scene.ActualSceneType, scene.HasGoblin));
    }

    [Theory]
    [InlineData("Chest", 4)]
    [InlineData("Bonus", 3)]
    [InlineData("Princess", 4.7f)]
    [InlineData("Artifact", 6)]
    [InlineData("Intro", 4.4f)]
    [InlineData("Rescue", 8.2f)]
    public void EachSceneEndsOnce(string name, float seconds)
    {
        Env.Instance.Inventory.SetLevel(3);
        var scene = Stage<ConstructionFinalSceneVariant>(name);
        int ends = 0;
        scene.StartActions(Hero(), 10, () => ends++);
        Play(seconds - .5f);
        Assert.Equal(0, ends);
        Play(3);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void TheGoblinSceneLastsUntilThePrincesssKissWasSeen()
    {
        const float seen = .8f;                                         // seconds, of the hearts
        Time.Scale = 1.5f;                                              // as in a level
        for (int level = 2; level <= 6; level++)
        {
            Env.Instance.Inventory.SetLevel(level);
            var scene = Stage<ConstructionFinalScenePrincess>("Princess");
            if (scene.SceneVariant == GoblinSceneVariant.ScaryGoblin) continue;
            bool hasEnded = false;
            scene.StartActions(Hero(), 0, () => hasEnded = true);
            WaitFor(() => scene.princess.Kisses.Count > 0);
            Play(seen);
            Assert.False(hasEnded, $"{scene.SceneVariant}");
        }
    }

    [Fact]
    public void TheHeroFacesTheBossArmedAndThrowsOnlyHisSword()
    {
        var hero = Hero();
        Stage<ConstructionFinalSceneVariant>("Rescue").StartActions(hero, 10, () => { });
        Play(1);
        Assert.Equal((1, 1), (hero.leftHandItemSlot.Children.Count, hero.rightHandItemSlot.Children.Count));
        Play(2);
        Assert.Equal((1, 0), (hero.leftHandItemSlot.Children.Count, hero.rightHandItemSlot.Children.Count));
    }

    [Fact]
    public void TheGoblinSceneRotatesOncePerLevel()
    {
        List<GoblinSceneVariant> seen = [];
        for (int level = 2; level <= 6; level++)
        {
            Env.Instance.Inventory.SetLevel(level);
            seen.Add(Stage<ConstructionFinalScenePrincess>("Princess").SceneVariant);
            Assert.Equal(seen[^1], Stage<ConstructionFinalScenePrincess>("Princess").SceneVariant);
        }
        Assert.Equal([GoblinSceneVariant.HandHit, GoblinSceneVariant.SwordInToe, GoblinSceneVariant.SwordHit,
            GoblinSceneVariant.ScaryGoblin, GoblinSceneVariant.Threatening], seen);
        Assert.Equal(5, Preferences.GetInt("GoblinScene_ordinal"));    // one look for each level, however often it is entered
    }

    [Fact]
    public void AnEmptyHealthBarIgnoresValuesUntilReset()
    {
        var bar = Stage<ConstructionFinalSceneChest>("Chest").healthBar;
        bar.SetValue(2);
        Play(2);
        Assert.Equal(1, bar.currentValue, .01f);
        bar.ShowProgressBar();
        Play(2);
        Assert.Equal(1, bar.canvasGroup.Alpha);
        for (int hit = 0; hit < 4; hit++) bar.DebugHit();
        bar.SetValue(1);
        Play(2);
        Assert.Equal((0, 0), (bar.canvasGroup.Alpha, MathF.Round(bar.currentValue, 2)));
        bar.ResetBar();
        Assert.Equal(1, bar.currentValue);
    }

    [Fact]
    public void ASceneCanFollowASequence()
    {
        var scene = new SceneObject("Scene").AddComponent<ConstructionFinalSceneTimeline>(scene =>
        {
            scene.director = scene.AddComponent<SequencePlayer>(player => player.sequence = ContentJson.Read<SequenceAsset>("""
                {
                  "Movements": [{ "Name": "Hero", "Triggers": [{ "At": 0, "Name": "Scratch" }] }],
                  "Faces": [{ "Name": "Hero's face", "Clips": [{ "At": 0, "Length": 1, "face": { "state": "Joy Laugh 1" } }] }],
                  "Signals": [{ "At": 0.5, "Name": "OnHapticSignal" }, { "At": 1, "Name": "OnEndSignal" }]
                }
                """, "sequence"));
            scene.skinBindingName = "Hero";
        });
        var hero = Hero();
        Assert.True(scene.director.Bind("Hero's face", hero.face));
        int ends = 0;
        scene.StartActions(hero, 0, () => ends++);
        Play(.9f);
        Assert.Equal(("Scratch", 0), (hero.Animator.State!.Name, ends));
        Assert.NotSame(hero.faces.Happy, hero.face.CurrentFace);
        Play(2);
        Assert.Equal(1, ends);
    }

    static T Stage<T>(string name) where T : ConstructionFinalSceneVariant
    {
        var scene = EngineObject.Instantiate(Assets.Load<T>($"finals/{name}")!);
        scene.Init();
        return scene;
    }

    static CharController Hero()
    {
        var hero = EngineObject.Instantiate(
            Assets.Load<CharController>("skins/skin_00")!, new(0, 0, Art.Depths.Middle), Quaternion.Identity);
        hero.Init(shouldScratch: false);
        return hero;
    }
}
