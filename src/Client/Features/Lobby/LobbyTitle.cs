using Quorzel.Interface;

namespace Quorzel;

/// <summary>A heading that names the chosen game.</summary>
sealed class LobbyTitle : Component
{
    public required LocalizedText Text { get; init; }

    public static SceneObject Of(string term)
    {
        var header = PopupPanel.Header(term);
        header.Components.Add(new LobbyTitle { Text = header.Get<LocalizedText>()! });
        return header;
    }

    protected override void WhenCreated() =>
        Text.SetParameter("game", I18n.TFixer("games." + UniduxWrapper.State.GetState<GameListState>().gameName));
}
