using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace UaMenu.V2;

/// <summary>A colour that may also be left as the game has it. The picker shows white then, and its revert button leads back to it.</summary>
public sealed class OptionalColorModel : ColorModel
{
    /// <summary>Raised with the chosen colour, or with null for none.</summary>
    public Action<Color?>? onChoice;

    bool isReverting;

    /// <summary>Whether the value was chosen, as white can be too.</summary>
    public bool IsChosen { get; set; }

    protected override string[] PersistedProperties => [.. base.PersistedProperties, nameof(IsChosen)];

    public override void Revert()
    {
        isReverting = true;
        // A chosen white counts as a change too.
        MarkStale();
        base.Revert();
        isReverting = false;
    }

    internal override void ReadEntry(JObject entry, JsonSerializer serializer)
    {
        if ((bool?)entry[nameof(IsChosen)] == true) base.ReadEntry(entry, serializer);
        else Revert();
    }

    protected override bool AreEqual(Color a, Color b) => (IsChosen || isReverting) && base.AreEqual(a, b);

    protected override void Show(ColorView view)
    {
        // First, since the picker reports the colour that it is given.
        IsChosen = !isReverting;
        base.Show(view);
    }

    protected override void RaiseChange() => onChoice?.Invoke(IsChosen ? Value : null);
}
