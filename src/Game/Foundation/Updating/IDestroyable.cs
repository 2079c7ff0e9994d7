/// <summary>Told when its object goes back to where it is kept for the next use.</summary>
public interface IDestroyable
{
    void CustomDestroy();
}
