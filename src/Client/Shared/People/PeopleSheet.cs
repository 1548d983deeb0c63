using Quorzel.Models;

[assembly: Template<Quorzel.Interface.PeopleSheet>("Gallery/People")]

namespace Quorzel.Interface;

sealed class PeopleSheet : ITemplate
{
    public static SceneObject Build() =>
        Gallery.Sheet(
            "People",
            Gallery.Row(
                Person("سلمى", "q:default", ""),
                Person("Karim_77", "", "", zorva: 1),
                Person("Nour", "q:hidden", """{"1":{"version":1,"applies_on":"seat_name"}}"""),
                Person("أبو ليث", "q:default", """{"2":{"version":1,"applies_on":"seat_black"}}""")
            )
        );

    static SceneObject Person(string login, string avatar, string items, int zorva = 0)
    {
        var (picture, name) = (new PlayerPicture(144), new PlayerName(Theme.Body2_Bold));
        var player = new MinUser
        {
            login = login,
            avatar = avatar,
            active_custom_items = items,
            zorva_left = zorva,
        };
        picture.Component.SetUser(player);
        name.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        return new Column(login, 8, Alignment.UpperCenter)
        {
            Components = { new LayoutElement { MinWidth = 200 } },
            Children = { picture, name },
        };
    }
}
