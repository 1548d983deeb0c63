using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Parties.Scripts.Models;

namespace Quorzel.Parties.Scripts.Views;

/// <summary>What a party's week is laid out with.</summary>
abstract class StatBlocks
{
    const float NumberHeight = 136,
        HolderSize = 56;

    public static SceneObject Heading(string term) =>
        new Words("Heading", Theme.Title1, Theme.BrassLight, atStart: true, wraps: true) { Term = term };

    public static SceneObject Row(params ReadOnlySpan<SceneObject> parts)
    {
        var row = new Row("Numbers", Theme.Space.BetweenTargets, Alignment.UpperLeft) { ExpandsWidth = true };
        foreach (var part in parts)
            row.Children.Add(part);
        return row;
    }

    /// <param name="of">Whose number it is, if it is somebody's.</param>
    public static SceneObject Number(string name, string value, params IReadOnlyList<MinUser> of)
    {
        var line = new Row("Value", Theme.Space.Step, Alignment.MiddleCenter)
        {
            Children = { new Words("Number", Theme.Title1.Label(Theme.Ivory, value)) },
        };
        foreach (var player in of)
        {
            var picture = new PlayerPicture(HolderSize);
            picture.Component.SetUser(player);
            line.Children.Add(picture);
        }
        return new Column(name, alignment: Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.Step),
            ExpandsWidth = true,
            Components =
            {
                Theme.Row.Image(Theme.Radius.Panel),
                new LayoutElement
                {
                    MinHeight = NumberHeight,
                    Width = 0,
                    FlexibleWidth = 1,
                },
            },
            Children = { line, PopupPanel.Line("Title", "parties.user_stats." + name, Theme.Caption2, Theme.Mist) },
        };
    }

    public static SceneObject Name(MinUser player, TypeStyle type, Alignment alignment)
    {
        var name = new PlayerName(type, alignment: alignment);
        name.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        return name;
    }

    public static string Wins(int wins) =>
        I18n.T("parties.group_stats.top_players.score", "score", wins.ToString(CultureInfo.InvariantCulture), count: wins);

    /// <summary>Members are known by themselves, whoever has left by the answer.</summary>
    public static MinUser Find(Party party, PartyStatsResponse week, long player) =>
        week.GetUserInfo(player) ?? party.GetPartyUser(player)?.user ?? new() { id = player, login = "" };
}
