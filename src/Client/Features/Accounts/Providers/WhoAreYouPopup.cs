/*
 * Shows a list of people and reports the one who is pressed. Build makes the popup with an empty
 * list; the caller then hands the people and a callback to the popup's Show, which stores the
 * choice handler, sets the height and fills the rows. Each row keeps its own person and passes him
 * to the shared handler when clicked.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Shared.UI.Auth.Providers.WhoAreYouPopup>("Settings/WhoAreYouPopup")]

namespace Quorzel.Shared.UI.Auth.Providers;

/// <summary>Offers some people to choose from, and says that no real provider is asked.</summary>
sealed class WhoAreYouPopup : Component, ITemplate
{
    const float PictureSize = 96,
        RowHeight = Theme.Space.TouchTarget,
        Gap = Theme.Space.BetweenTargets;
    const int MostRows = 5;

    readonly LayoutElement room = new() { LayoutPriority = 2 };

    ItemList<Person, PersonRow> People { get; } = new();

    public static SceneObject Build()
    {
        var popup = new WhoAreYouPopup();
        var list = new ListView("People", popup.People) { Components = { popup.room } };
        return new PopupPanel("WhoAreYou", "provider-people")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("account_access.who_are_you"),
                PopupPanel.Line("Message", "account_access.no_provider_asked", Theme.Body1, Theme.Ivory),
                list,
            },
        };
    }

    public void Show(List<Person> people, Action<Person> chosen)
    {
        // Dismisses the popup before it reports the choice, so that whatever chosen opens does not
        // meet it. The id must match the one under which the caller showed the popup.
        PersonRow.Chosen.Value = person =>
        {
            PopupsScheduler.Dismiss("who_are_you");
            chosen(person);
        };
        // Room for the rows and the gaps between them, with none after the last: 3 people take 3
        // rows and 2 gaps, while 8 take 5 rows and 4 gaps. The list must not be empty, as zero
        // people would give a negative height.
        room.Height = Math.Min(people.Count, MostRows) * (RowHeight + Gap) - Gap;
        People.Data.Update(people, person => person.token ?? "");
    }

    sealed class PersonRow : Component, IRow<Person>
    {
        /// <summary>
        /// Rows are built by a static method that knows no popup, so the handler reaches them
        /// through this shared value. It is read at the click, not when the row is built, and does
        /// nothing until the popup's Show has set it.
        /// </summary>
        public static readonly PerRun<Action<Person>> Chosen = new(() => _ => { });

        public required PlayerPicture Picture { get; init; }
        public required Label Login { get; init; }

        Person? person;

        public static SceneObject Build()
        {
            var (picture, row) = (new PlayerPicture(PictureSize), new ListRow("Person"));
            row.Start = picture;
            var component = new PersonRow { Picture = picture, Login = row.Title };
            row.Clicked.Add(() => Chosen.Value(component.person!));
            row.Components.Add(component);
            return row;
        }

        public void Show(Person item)
        {
            person = item;
            Login.Text = RunTimeTextFixer.Fix(item.login);
            Picture.Component.SetUser(item);
        }
    }
}
