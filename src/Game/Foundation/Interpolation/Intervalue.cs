namespace InterpolatedValue;

/// <summary>A value that goes from one end to the other while a step goes from one place to another.</summary>
public interface Intervalue<out T>
{
    T Get(float interpolationStep);
}
