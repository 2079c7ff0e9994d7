namespace InterpolatedValue;

/// <summary>An interpolation between two values over a range of steps.</summary>
public interface Intervalue<out T>
{
    T Get(float interpolationStep);
}
