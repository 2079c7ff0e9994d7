using Raylib_cs;

namespace Engine.Rendering;

/// <summary>
/// In low detail, the still things that a camera shows first are drawn once and kept, as long as the camera stands still
/// as well. Each frame takes over the stored colours and depths, and lays the shadows of moving things on them: how sunny
/// a spot is stands in the stored opacity.
/// </summary>
sealed class StillPicture
{
    static readonly Shader shader = Shader.Add("Still", "Still.frag", "Full.vert");

    readonly StillThings things = new();

    DrawTarget? picture;
    (Matrix4x4, Vector4, Mood) view;
    bool isDrawn;

    /// <summary>Draws them, from the store where it can, and returns how many of the list are done.</summary>
    public int Draw(DrawList list, DrawContext context, Backdrop backdrop, DrawTarget target, uint stillShadows)
    {
        var lens = context.Camera.Lens;
        var newView = (context.ViewProjection, lens == null ? default : new Vector4(lens.Tilt, lens.PlayDepth, lens.VistaLength, lens.Horizon), Renderer.Mood);
        bool isNew = things.HaveChanged(list, onlyFirst: true) | newView != view | picture?.Width != target.Width | picture?.Height != target.Height;
        view = newView;
        if (isNew)
        {
            // Who moves now will move again: a picture pays only from the second frame on.
            isDrawn = false;
            if (picture?.Width != target.Width || picture.Height != target.Height)
            {
                picture?.Dispose();
                picture = new(target.Width, target.Height);
            }
            return 0;
        }
        if (things.First == 0) return 0;
        if (!isDrawn) Store(list, context, backdrop);
        target.Begin();
        Rlgl.ClearScreenBuffers();
        context.TestDepth(true);
        context.SetBlend(Blend.None);
        Matrix4x4.Invert(context.ViewProjection, out var back);
        context.Values.Set("unproject", back);
        var program = context.ProgramOf(shader, false);
        program.Use(context.Values, null);
        program.SetTexture("stillPicture", picture!.Color);
        program.SetTexture("stillDepth", picture.Depth);
        program.SetTexture("stillShadows", stillShadows);
        Backdrop.FillWhole();
        return things.First;
    }

    void Store(DrawList list, DrawContext context, Backdrop backdrop)
    {
        isDrawn = true;
        picture!.Begin();
        uint ground = context.Camera.Background.ToBytes();
        Rlgl.ClearColor((byte)ground, (byte)(ground >> 8), (byte)(ground >> 16), (byte)(ground >> 24));
        Rlgl.ClearScreenBuffers();
        context.TestDepth(false);
        context.KeepsAlpha = true;
        context.SetBlend(Blend.None);
        context.Values.Set("keepsLight", 1);
        if (context.Camera.Clear == ClearMode.Sky) backdrop.DrawSky(context, Renderer.Mood);
        context.TestDepth(true);
        for (int i = 0; i < things.First; i++) list.Items[i].Draw(context);
        context.Values.Set("keepsLight", 0);
        context.KeepsAlpha = false;
    }
}
