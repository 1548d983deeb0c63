/*
 * Fills a gallery sheet with the list parts in their different states: rows, a shelf of faces, a
 * section header, and lists that are full, loading and empty. All players are made up on the spot.
 * `PersonRow` is the row of these lists: its `Build` creates the parts once, and `Show` writes a
 * player into them, possibly one after another.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;

[assembly: Template<Quorzel.Interface.ListSheet>("Gallery/Lists")]

namespace Quorzel.Interface;

sealed class ListSheet : ITemplate
{
    public static SceneObject Build()
    {
        var people = new ItemList<MinUser, PersonRow>();
        // Each third name is Arabic, so the list also shows text that runs from right to left: 1
        // gives "Karim_1", 3 gives "سلمى 3".
        people.Data.Add([
            .. Enumerable
                .Range(1, 6)
                .Select(static number => new MinUser { id = number, login = number % 3 == 0 ? $"سلمى {number}" : $"Karim_{number}" }),
        ]);
        var nobody = new ItemList<MinUser, PersonRow>();
        nobody.Data.Reset([]);
        // Never given any data and marked as loading, unlike `nobody`, whose data is set to an
        // empty collection and which has a view for that case.
        var waiting = new ListView("Waiting", new ItemList<MinUser, PersonRow>()) { Component = { IsLoading = true } };
        var language = new Words("Chosen", Theme.Title3.Label(Theme.BrassLight, "English"));
        return Gallery.Sheet(
            "Lists",
            new ListRow("Language")
            {
                Icon = "language",
                Term = "settings.language",
                End = { language, new Icon("arrow-right", Theme.Mist, Theme.IconSize.Small) },
            },
            new ListRow("Support")
            {
                Icon = "info",
                Term = "support",
                DetailsTerm = "whats_new",
                End = { new Icon("arrow-right", Theme.Mist, Theme.IconSize.Small) },
            },
            new ListRow("Chosen")
            {
                Icon = "check",
                Term = "confirm",
                Surface = Theme.ChosenRow,
            },
            new Shelf("Shelf", 144) { Items = { Face(1), Face(2), Face(3), Face(4), Face(5), Face(6), Face(7), Face(8) } },
            new SectionHeader("Header")
            {
                Term = "sidepanel.home",
                Count = { Text = "24" },
                End =
                {
                    new DesignButton("All") { Term = "confirm", Size = ButtonSize.Small },
                },
            },
            High(700, new ListView("People", people) { Pulled = { people.Refresh } }),
            High(440, waiting),
            High(
                440,
                new ListView("Nobody", nobody) { Empty = new NothingHere("friends", "sidepanel.home") { Hint = "something_went_wrong" } }
            )
        );
    }

    /// <summary>
    /// The avatar "q:default" has no address to download, so the faces show the client's default
    /// picture.
    /// </summary>
    static PlayerPicture Face(int number)
    {
        var face = new PlayerPicture(128, $"Face{number}");
        face.Component.SetUser(
            new MinUser
            {
                id = number,
                login = $"Karim_{number}",
                avatar = "q:default",
            }
        );
        return face;
    }

    /// <summary>
    /// Fixes the height, so that a list takes a set part of the sheet. The list must already have a
    /// `LayoutElement`; the one it has is changed, and none is added.
    /// </summary>
    static SceneObject High(float height, ListView list)
    {
        list.Object.Get<LayoutElement>()!.PreferredHeight = height;
        return list;
    }
}

/// <summary>A player in the gallery's list.</summary>
sealed class PersonRow : Component, IRow<MinUser>
{
    public required AvatarNewUI Picture { get; init; }
    public required LoginTextUI Login { get; init; }
    public required Label Details { get; init; }

    /// <summary>
    /// The component gets the very parts that are placed in the row, and the details label that
    /// `ListRow` brings along, so `Show` needs no search.
    /// </summary>
    public static SceneObject Build()
    {
        var (picture, name) = (new PlayerPicture(104), new PlayerName(Theme.Title3, alignment: Alignment.MiddleLeft));
        var row = new ListRow("Person") { Start = picture };
        row.Texts.Add(name);
        row.Components.Add(
            new PersonRow
            {
                Picture = picture.Component,
                Login = name.Component,
                Details = row.Details,
            }
        );
        return row;
    }

    /// <summary>
    /// Sets all three parts each time, or a reused row would mix two players.
    /// </summary>
    public void Show(MinUser player)
    {
        Picture.SetUser(player);
        Login.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        Details.Text = $"#{player.id}";
    }
}
