namespace Quorzel.Engine;

/// <summary>A graphic that other components may give a picture, in the interface or the world.</summary>
public interface IShowsSprite
{
    Sprite? Sprite { get; set; }

    /// <summary>The object's first; one without any gets an image.</summary>
    internal static IShowsSprite On(SceneObject item) => item.Get<IShowsSprite>() ?? item.Add(new Image());
}
