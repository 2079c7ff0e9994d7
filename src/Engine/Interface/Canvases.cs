using Engine.Rendering;

namespace Engine.Interface;

/// <summary>The registry of active canvases, which runs their per-frame resizing and layout.</summary>
static class Canvases
{
    static readonly Comparison<Canvas> byOrder = (a, b) =>
    {
        int camera = a.Camera.Depth.CompareTo(b.Camera.Depth);
        if (camera != 0) return camera;
        int layer = a.SortingLayer.CompareTo(b.SortingLayer), order = a.SortingOrder.CompareTo(b.SortingOrder);
        return layer != 0 ? layer : order != 0 ? order : a.InstanceId.CompareTo(b.InstanceId);
    };

    static readonly PerWorld<State> state = new(() => new());

    /// <summary>The active canvases in draw order, back to front.</summary>
    public static List<Canvas> Sorted
    {
        get
        {
            var all = state.Value.Active;
            for (int i = 1; i < all.Count; i++)
            {
                if (byOrder(all[i - 1], all[i]) <= 0) continue;
                all.Sort(byOrder);
                break;
            }
            return all;
        }
    }

    public static void Add(Canvas canvas) => state.Value.Active.Add(canvas);

    public static void Remove(Canvas canvas) => state.Value.Active.Remove(canvas);

    sealed class State
    {
        public readonly List<Canvas> Active = [];
        (int, int, int, int) fitted = Shape;

        public State()
        {
            World.Current.At(FramePhase.Late, Arrange);
            World.Current.At(FramePhase.Destruction, Layout.RebuildNew);
            EventSystem.Start();
        }

        /// <summary>The window's size, not the screen's: that stays the same while a wide window gets wider.</summary>
        static (int, int, int, int) Shape => (Screen.WindowWidth, Screen.WindowHeight, Screen.TopInset, Screen.BottomInset);

        void Arrange()
        {
            var size = Shape;
            if (fitted != size)
            {
                fitted = size;
                for (int i = 0; i < Active.Count; i++) Active[i].Fit();
            }
            Layout.RebuildChanged();
        }
    }
}
