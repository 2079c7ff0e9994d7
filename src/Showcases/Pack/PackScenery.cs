/*
 * Keeps two sets of scenery, each under a root of its own, and switches between them by activating
 * one root and deactivating the other. Camera, light and actor are parented to the root, so
 * nothing of a hidden set stays active.
 */
using Art;
using Engine;
using Engine.Rendering;

namespace Showcases.Pack;

/// <summary>What lies behind the pack's screens: the camp for the menu, and a valley for the level.</summary>
sealed class PackScenery
{
    SceneObject? camp, valley;

    /// <summary>Each is built when it is first shown.</summary>
    public void Show(bool isLevel)
    {
        (isLevel ? camp : valley)?.SetActive(false);
        // Built once and then reused; the other set is already hidden by now, so two cameras are
        // not active together.
        if (isLevel) valley ??= MakeValley();
        else camp ??= MakeCamp();
        (isLevel ? valley : camp)!.SetActive(true);
    }

    static SceneObject MakeCamp()
    {
        var root = new SceneObject("Camp").Transform;
        var lens = new Lens { Horizon = 1.9f, PlayDepth = 2.6f };
        // Below an aspect of about .56 the second value wins, for example 7 at .5. It is worked
        // out only once, when the camp is built.
        Diorama.AddCamera(LightingPresets.Dusk, new(.45f, .3f), MathF.Max(6.2f, 3.5f / Screen.Aspect), lens, light =>
        {
            Camp.Light(light);
            light.Transform.SetParent(root);
        }).Transform.SetParent(root);
        Camp.Make(root, lens, LightingPresets.Dusk);
        Diorama.AddActor("Traveller", new(.22f, 0, -.45f), -10, 1.45f, "Lobby").Transform.SetParent(root);
        return root.SceneObject;
    }

    static SceneObject MakeValley()
    {
        var root = new SceneObject("Valley").Transform;
        var lens = new Lens();
        Diorama.AddCamera(LightingPresets.Day, new(0, .9f), 8.6f, lens, light => light.Transform.SetParent(root)).Transform.SetParent(root);
        Land.Make(root, lens, LightingPresets.Day);
        return root.SceneObject;
    }
}
