/*
 * Shows the undrawn tiles as fourteen places face down in a panel that slides in from below, and a
 * small counter at the edge of the cloth. The state knows the tiles as a shrinking list, without
 * places, so the panel keeps its own set of emptied places and brings it into line with the length
 * of that list at each change. Show opens or closes the panel through the instance that registered
 * itself when created. A press on a place is translated into a tile of the list and sent off by
 * DominoesActions.
 */
using System.Globalization;
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel.Games.Dominoes;

/// <summary>The tiles that were not dealt, face down: whoever can lay nothing draws one.</summary>
sealed class DominoesBoneyard : StateWidget
{
    const int Tiles = 14,
        InRow = 7,
        AboveTiles = 3000;
    const float Slide = 0.35f,
        Width = 112,
        Height = 224,
        StepX = 128,
        StepY = 248;

    static readonly PerRun<DominoesBoneyard?> current = new(() => null);

    protected override string[] events { get; } = ["change:gs", "change:gs:hs:stacks"];

    /// <summary>
    /// Places already emptied. Those not in it correspond, in ascending order, to the entries of
    /// the boneyard list.
    /// </summary>
    readonly HashSet<int> usedIndexes = [];
    readonly Random chance = Randomness.Generator();
    /// <summary>
    /// How many tiles were left at the last change.
    /// </summary>
    int before;
    /// <summary>
    /// Whether the panel is open or on its way there; canDrawTile allows one draw for each call
    /// that opens it.
    /// </summary>
    bool isOpen,
        canDrawTile;

    public required Label remainingTilesText { get; init; }

    public required SceneObject[] tiles { get; init; }

    public required SceneObject popup { get; init; }

    static float Below => -TableLayout.Current.Screen.Y;

    static float Shown => TableLayout.Current.Cloth.Y;

    public static SceneObject Build()
    {
        var count = Theme.Title1.Label(Theme.Ivory);
        count.Wraps = false;
        var boneyard = new SceneObject[Tiles];
        var tray = new SceneObject("Tray")
        {
            Transform = { AnchoredPosition = new(0, -46), Size = new(InRow * StepX + 24, 2 * StepY + 16) },
            Components = { new Image { Sprite = Resources.Load<Sprite>("Dominoes/boneyard-tray") } },
        };
        for (var i = 0; i < Tiles; i++)
        {
            // Two rows of seven around the middle of the tray. Place 0 lies at (-384, 124) and
            // place 13 at (384, -124); the row comes from the integer division.
            boneyard[i] = new SceneObject($"Bone{i}")
            {
                Transform =
                {
                    AnchoredPosition = new((i % InRow - (InRow - 1) / 2f) * StepX, (0.5f - i / InRow) * StepY),
                    Size = new(Width, Height),
                },
                Components =
                {
                    new Image { Sprite = Resources.Load<Sprite>("Dominoes/back") },
                    new Button(),
                },
            };
            tray.Children.Add(boneyard[i]);
        }
        var popup = new SceneObject("Boneyard")
        {
            ActiveSelf = false,
            Transform = { Size = new(960, 660) },
            Components = { Theme.Panel.Image(Theme.Radius.Popup) },
            Children =
            {
                new Row("Title", alignment: Alignment.MiddleCenter)
                {
                    Transform = { AnchoredPosition = new(0, 270), Size = new(860, 80) },
                    ExpandsWidth = true,
                    Children =
                    {
                        new Words("Text", Theme.Title1, Theme.BrassLight) { Term = "dominoes.draw" },
                        new Words("Count", count),
                    },
                },
                tray,
            },
        };
        // The widget sits on this outer object and not on the popup, which is inactive while
        // closed.
        return new SceneObject("BoneyardPopup")
        {
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AboveTiles,
                },
                new RayTester(),
                new DominoesBoneyard
                {
                    remainingTilesText = count,
                    tiles = boneyard,
                    popup = popup,
                },
            },
            Children = { popup },
        };
    }

    public static void Show(bool isShown) => current.Value.OrNull()?.Open(isShown);

    public override void Change()
    {
        var left = DominoesHelper.Boneyard();
        // Tiles don't come back during a round, so a longer list means a new one, and all places
        // are filled again.
        if (left.Count > before)
            usedIndexes.Clear();
        before = left.Count;
        // Nobody knows which one the other player has taken.
        while (Tiles - usedIndexes.Count > left.Count)
        {
            // With one place emptied and 11 tiles left, two more are emptied at random. After a
            // draw of one's own the place is already in the set, so the count agrees and nothing
            // further vanishes. There is a free place to choose from whenever the loop runs, since
            // the free ones outnumber the tiles left.
            var free = Enumerable.Range(0, Tiles).Except(usedIndexes).ToArray();
            usedIndexes.Add(free[chance.Next(free.Length)]);
        }
        for (var i = 0; i < Tiles; i++)
            tiles[i].SetActive(!usedIndexes.Contains(i));
        remainingTilesText.Text = string.Create(CultureInfo.InvariantCulture, $"{left.Count}/{Tiles}");
    }

    protected override void WhenCreated()
    {
        current.Value = this;
        for (var i = 0; i < Tiles; i++)
        {
            // The loop variable is shared by all the handlers and would be 14 by the time of a
            // press, so each gets a copy.
            var place = i;
            tiles[i].Get<Button>()!.Clicked.AddListener(() => Draw(place));
        }
    }

    void Draw(int place)
    {
        if (!canDrawTile)
            return;
        // Further presses do nothing until Open allows a draw again, so a quick double press can't
        // take two tiles.
        canDrawTile = false;
        // Counts the free places before the pressed one. With 0 and 2 emptied, place 4 comes after
        // 1 and 3 and so takes entry 2 of the list. This must happen before the place is marked as
        // used, or the count would run past it to the end.
        var index = Enumerable.Range(0, Tiles).Except(usedIndexes).TakeWhile(free => free != place).Count();
        usedIndexes.Add(place);
        tiles[place].SetActive(false);
        DominoesActions.DrawTile(DominoesHelper.Boneyard()[index]);
    }

    void Open(bool isShown)
    {
        // Set before the early return, so that a call to show a panel that is already open allows
        // the next draw.
        canDrawTile = isShown;
        if (isOpen == isShown)
            return;
        isOpen = isShown;
        if (isShown)
        {
            popup.SetActive(true);
            popup.Transform.AnchoredPosition = new Vector2(0, Below);
            DominoesHelper.PlaySound("boneyard_popup_0");
        }
        // The end of the slide asks isOpen and not isShown: if the panel was opened again while
        // closing, a late completion leaves it visible.
        popup
            .Transform.AnchoredMoveYTo(isShown ? Shown : Below, Slide)
            .Ease(isShown ? Ease.OutCubic : Ease.InCubic)
            .OnComplete(() => popup.SetActive(isOpen));
    }
}

/// <summary>Tells at the edge of the cloth how many tiles can still be drawn.</summary>
sealed class TilesLeft : StateWidget
{
    const float Width = 40,
        FromEdge = 76;

    protected override string[] events { get; } = ["change:gs", "change:gs:hs:stacks"];

    public required Label Count { get; init; }

    public static SceneObject Build()
    {
        var count = Theme.Title2.Label(Theme.Ivory);
        count.Wraps = false;
        var cloth = TableLayout.Current.Cloth;
        // With more players it is built all the same but stays inactive.
        return new Column("TilesLeft", spacing: 4, Alignment.MiddleCenter)
        {
            // Only two players draw tiles.
            Object = { ActiveSelf = GameStore.GetNumPlayers() == 2 },
            Transform =
            {
                AnchoredPosition = cloth.Middle + new Vector2(TableLayout.AfterReading * (cloth.Width / 2 - FromEdge), 0),
                Size = new(2 * Width, 4 * Width),
            },
            Components = { new TilesLeft { Count = count } },
            Children = { new Artwork("Dominoes/back", Width, 2 * Width), new Words("Number", count) },
        };
    }

    /// <summary>
    /// Without a drawer in the state the list is empty, and this shows 0.
    /// </summary>
    public override void Change() => Count.Text = DominoesHelper.Boneyard().Count.ToString(CultureInfo.InvariantCulture);
}
