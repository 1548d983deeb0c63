namespace Quorzel.Engine;

/// <summary>A graphic that other components may give a picture, in the interface or the world.</summary>
public interface IShowsSprite
{
    Sprite? Sprite { get; set; }
}
