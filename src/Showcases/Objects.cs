/*
 * Builds one spinning template and places five instances of it at x = -2 to 2, centred on the
 * origin.
 */
using Engine;

namespace Showcases;

/// <summary>A template, copied in a row; every copy turns by itself.</summary>
public sealed class Objects : Showcase
{
    public override void Build()
    {
        var template = Template.Make("Spinner", root => root.AddComponent<Spinner>(spinner => spinner.Speed = 90));
        for (int i = 0; i < 5; i++) EngineObject.Instantiate(template, new Vector3(i - 2, 0, 0), Quaternion.Identity);
    }

    sealed class Spinner : Component
    {
        [Authored] public float Speed;

        /// <summary>
        /// Scaled by the frame's time: at 90, a frame of 1/60 s turns it 1.5 degrees.
        /// </summary>
        protected override void OnFrame() => Transform.LocalRotation *= Turn.FromAngles(0, Speed * Time.Delta, 0);
    }
}
