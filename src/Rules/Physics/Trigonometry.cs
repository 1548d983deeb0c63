namespace Quorzel.Rules.Physics;

/// <summary>Sines that are the same on every machine, for angles up to a right one.</summary>
static class Trigonometry
{
    public static double Radians(double degrees) => degrees * Math.PI / 180;

    public static double Sine(double angle) => Series(angle, angle, 1);

    public static double Cosine(double angle) => Series(1, angle, 0);

    static double Series(double term, double angle, int power)
    {
        var sum = term;
        for (var i = power; i < 24; i += 2)
        {
            term *= -angle * angle / ((i + 1) * (i + 2));
            sum += term;
        }
        return sum;
    }
}
