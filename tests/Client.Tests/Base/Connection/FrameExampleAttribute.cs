namespace Quorzel.Client.Tests;

/// <summary>Good arguments of a pushed command, for `FramesOfAnyShapeTests` to bend. Written above the tests of its feature.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
sealed class FrameExampleAttribute(string command, string arguments) : Attribute
{
    public string Command => command;

    /// <summary>A JSON array.</summary>
    public string Arguments => arguments;
}
