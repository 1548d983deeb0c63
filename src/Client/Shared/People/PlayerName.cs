namespace Quorzel.Interface;

/// <summary>A player's name behind its crown or badge: `new PlayerName(Theme.Body2_Bold)`, then `name.Component.SetUser(player, …)`.</summary>
sealed class PlayerName : Row
{
    const float IconShare = 1.1f;

    public PlayerName(TypeStyle type, string name = "Login", Alignment alignment = Alignment.MiddleCenter)
        : base(name, 8, alignment)
    {
        var label = type.Label(Theme.Ivory);
        label.Wraps = false;
        Component = new LoginTextUI
        {
            login = label,
            changeLanguageDirection = false,
            // Large letters become smaller first.
            smallestSize = type.Size > Theme.Title3.Size ? Theme.Title3.Size : 0,
        };
        Components.Add(Component);
        Children.Add(Mark("Crown", "Marks/crown", type));
        Children.Add(Mark("Zorva", "Icons/crown", type));
        Children.Add(new Words("Name", label));
    }

    public LoginTextUI Component { get; }

    static SceneObject Mark(string name, string sprite, TypeStyle type)
    {
        var mark = new Icon(null, Theme.Brass, type.Size * IconShare, name) { Object = { ActiveSelf = false } };
        mark.Image.Sprite = Resources.Load<Sprite>(sprite);
        if (name == "Crown")
            mark.Image.Color = SkiaSharp.SKColors.White;
        return mark;
    }
}
