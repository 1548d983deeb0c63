/*
 * Draws one login as a row of fixed height, which GameWatchersPopup multiplies to size its list;
 * Show is given the login and sets it through RunTimeTextFixer.
 */
using Quorzel.Interface;

namespace Quorzel;

/// <summary>One who watches the table.</summary>
sealed class WatcherRow : Component, IRow<string>
{
    public const float Height = 72;

    public required Label login { get; init; }

    public static SceneObject Build()
    {
        var login = Theme.Body1.Label(Theme.Ivory);
        var text = new Words("Login", login);
        text.Transform.Fill();
        return new SceneObject("Watcher")
        {
            Transform = { Size = new(0, Height) },
            Components = { new WatcherRow { login = login } },
            Children = { text },
        };
    }

    public void Show(string item) => RunTimeTextFixer.Fix(login, item);
}
