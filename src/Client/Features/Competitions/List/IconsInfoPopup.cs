using Quorzel.Interface;

[assembly: Template<Quorzel.IconsInfoPopup>("Competitions/IconsInfoPopUp")]

namespace Quorzel;

/// <summary>What the small signs on the cards mean.</summary>
abstract class IconsInfoPopup : ITemplate
{
    static readonly (string Icon, string Term)[] signs =
    [
        ("seat", "competitions.icons_info.seats"),
        ("timer", "competitions.icons_info.timer"),
        ("coin", "competitions.competition_index.entry_fee"),
        ("ticket", "competitions.icons_info.ticket"),
        ("quick", "competitions.signs.one_round"),
        ("lock", "competitions.signs.closed_doubling"),
        ("partner", "competitions.icons_info.partner"),
        ("code", "competitions.icons_info.code"),
        ("open", "competitions.filter.auto_accept"),
        ("swap", "competitions.filter.shuffle"),
    ];

    public static SceneObject Build()
    {
        var panel = new PopupPanel("IconsInfo", "info") { Children = { PopupPanel.Header("competitions.icons_info.title") } };
        foreach (var (icon, term) in signs)
        {
            panel.Children.Add(
                new Row("Sign", Theme.Space.BetweenBlocks)
                {
                    Children =
                    {
                        new Icon(icon, Theme.Brass),
                        new Words("Meaning", Theme.Body1, Theme.Ivory, atStart: true, wraps: true) { Term = term, Grows = true },
                    },
                }
            );
        }
        return panel;
    }
}
