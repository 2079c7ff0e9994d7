using DevMenu;
using Engine;

namespace Showcases.DevTools;

/// <summary>The debug console with a container whose options can be read, set and run, and with those of the game.</summary>
public sealed class ConsoleShowcase : Showcase
{
    public enum Axis { X, Y, Z }

    public override void Build()
    {
        var stage = new ToolStage();
        // The console takes the lower half of the screen.
        stage.Camera.Transform.Position *= new Vector3(1, -1, 1);
        DebugConsole.AddOptionContainer(new CubeOptions(stage));
        new DebugConsoleHelper { DebuggingEnabled = true }
            .Register(this, DebugConsoleHelper.OptionType.Common | DebugConsoleHelper.OptionType.Metagame);
        DebugConsole.Window.IsShown = true;
        Log.Info("F2 shows and hides the console.");
    }

    sealed class CubeOptions(ToolStage stage)
    {
        public bool IsSpinning { get => stage.Spin.Enabled; set => stage.Spin.Enabled = value; }
        public float Size { get => stage.Cube.LocalScale.X; set => stage.Cube.LocalScale = new(value); }

        public Axis SpinAxis
        {
            get;
            set
            {
                field = value;
                stage.Spin.speed = Vector3.Zero.WithElement((int)value, 90);
            }
        } = Axis.Y;

        public int Frame => Time.Frame;

        public void PaintAtRandom() => stage.CubeMaterial.Color = ColorExtension.RandomColor();
    }
}
