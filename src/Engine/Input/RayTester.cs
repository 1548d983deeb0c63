namespace Quorzel.Engine;

/// <summary>Lets a canvas that lies below another one take taps; the topmost canvas always does.</summary>
public sealed class RayTester : Component;
