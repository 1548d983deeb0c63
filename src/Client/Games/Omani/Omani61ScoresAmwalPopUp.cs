using System.Globalization;
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Omani;

[assembly: Template<Quorzel.Omani61ScoresAmwalPopUp>("Prefabs/Popups/Games/Omani61/Omani61ScoreAmwalPopup")]

namespace Quorzel;

/// <summary>The cards of value that each side has taken in the hand, and what they are worth together.</summary>
sealed class Omani61ScoresAmwalPopUp : Component, ITemplate
{
    const int Columns = 5;
    const float Gap = 6;

    static readonly Vector2 cardSize = new(68, 92);

    public required Half team1Amwal { get; init; }
    public required Half team2Amwal { get; init; }
    public required DesignButton continueBtn { get; init; }

    public static SceneObject Build()
    {
        var (ours, theirs) = (new Half("us"), new Half("them"));
        var button = Omani61ScoresPopUp.ContinueButton();
        return new PopupPanel("Omani61ScoreAmwalPopup", "deck")
        {
            Components =
            {
                new Omani61ScoresAmwalPopUp
                {
                    team1Amwal = ours,
                    team2Amwal = theirs,
                    continueBtn = button,
                },
            },
            Children =
            {
                PopupPanel.Header("omani61.amwal.title"),
                new Row("Teams", Theme.Space.BetweenBlocks)
                {
                    Group = { ExpandsWidth = true, ExpandsHeight = true },
                    Children = { ours, theirs },
                },
                PopupPanel.Line("Notes", "omani61.amwal.notes", Theme.Body2, Theme.Mist),
                button,
            },
        };
    }

    public void RenderAmwal()
    {
        var me = GameStore.GetMyIndex();
        team1Amwal.Show(Taken(me % 2));
        team2Amwal.Show(Taken((me + 1) % 2));
    }

    protected override void WhenCreated() => continueBtn.Clicked.AddListener(() => Omani61ScoresPopUp.DismissPopup(Object));

    protected override void WhenEnabled() => RenderAmwal();

    /// <summary>By value. The state also tells who has taken each.</summary>
    static int[] Taken(int side) =>
        GameStore.Read("amwal") is JArray amwal && side < amwal.Count ? [.. amwal[side].Select(static card => (int)card[1]!)] : [];

    /// <summary>A place for each card that counts, all of which are hidden but those taken.</summary>
    internal sealed class Half : KitObject
    {
        readonly Label points = Theme.Display3.Label(Theme.BrassLight);
        readonly Dictionary<string, SceneObject> cards = [];

        public Half(string side)
            : base(side)
        {
            Components.Add(new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Panel });
            Components.Add(
                new VerticalGroup
                {
                    Alignment = Alignment.UpperCenter,
                    Padding = new(20, 24),
                    Spacing = 16,
                    ExpandsWidth = true,
                }
            );
            Children.Add(PopupPanel.Line("Side", "ingame.score." + side, Theme.Title1, Theme.Ivory));
            Children.Add(new Words("Points", points));
            var grid = new SceneObject("Cards") { Components = { ReadingGrid.Of(Columns, cardSize, Gap) } };
            foreach (var card in Omani61Rules.Pack.Where(static card => Omani61Rules.ValueOf(card) > 0))
            {
                var picture = new SceneObject(NameOf(card.Value))
                {
                    ActiveSelf = false,
                    Components =
                    {
                        new Image { Sprite = Resources.Load<Sprite>(CardDesign.Current.MiniFace(card.Value)), TakesRays = false },
                    },
                };
                cards.Add(picture.Name, picture);
                grid.Children.Add(picture);
            }
            Children.Add(grid);
        }

        public void Show(int[] taken)
        {
            points.Text = taken.Sum(static card => Omani61Rules.ValueOf(new Card(card))).ToString(CultureInfo.InvariantCulture);
            foreach (var (name, card) in cards)
                card.SetActive(taken.Any(value => NameOf(value) == name));
        }

        static string NameOf(int card) => string.Create(CultureInfo.InvariantCulture, $"card_{card}");
    }
}
