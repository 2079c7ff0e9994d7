using Engine;
using Newtonsoft.Json;
using VectorConverter = Modules.Trellis.Serialization.Json.VectorConverter;

namespace Modules.CrossPromo;

/// <summary>The layout of the in-game panel at one placement, in canvas units. Colours are in HTML notation.</summary>
public sealed class InGamePlacementData
{
    public float headerHeight = 40, footerHeight = 40;
    public CrossPromoTextData header = new(TextAnchor.MiddleCenter), footer = new(TextAnchor.MiddleLeft);
    public CrossPromoTextData buttonText = new(TextAnchor.MiddleCenter);
    [JsonConverter(typeof(VectorConverter))] public Vector2 buttonSize = new(80, 36);
    public string headerColor = Color.Clear.ToHex(), footerColor = Color.Clear.ToHex();
    public string buttonColor = "#FFF", backgroundColor = "white";
    [JsonConverter(typeof(VectorConverter))] public Vector2 windowSize = new(400, 480);

    /// <summary>Infinity keeps the position that the scene gave the window.</summary>
    [JsonConverter(typeof(VectorConverter))] public Vector2 windowPosition = Vector2.PositiveInfinity;

    /// <summary>In degrees.</summary>
    public float windowRotation;

    /// <summary>The offsets of the content from the window's lower left and upper right corners.</summary>
    [JsonConverter(typeof(VectorConverter))] public Vector2 windowOffsetMin = new(10), windowOffsetMax = new(-10);

    /// <summary>Leaves the infinity out of the JSON form, which has no such number, and which a manifest's values are checked in.</summary>
    public bool ShouldSerializewindowPosition() => windowPosition != Vector2.PositiveInfinity;
}
