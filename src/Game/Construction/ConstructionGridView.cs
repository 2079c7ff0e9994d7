using Engine;

namespace Gameplay.Construction;

/// <summary>The dotted grid that shows where the player may build.</summary>
public sealed class ConstructionGridView : Component
{
    /// <summary>Called on the template.</summary>
    public ConstructionGridView Create(Transform parent, ConstructionGrid grid, Cell cornerA, Cell cornerB)
    {
        var view = Instantiate(this, parent);
        view.Hide();
        return view;
    }

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    /// <summary>Lets a wave run over the grid.</summary>
    public void OnBlockPlaced(Vector3 worldCoords, bool waveSign) { }
}
