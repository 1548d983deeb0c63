namespace Quorzel.Games.Core;

/// <summary>
/// Opens the folder of the file where it is written to all games. Otherwise a game's folder
/// is its own.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class SharedByGamesAttribute : Attribute;
