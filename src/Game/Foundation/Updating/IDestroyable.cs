/// <summary>A component that is notified when its object returns to a pool.</summary>
public interface IDestroyable
{
    void CustomDestroy();
}
