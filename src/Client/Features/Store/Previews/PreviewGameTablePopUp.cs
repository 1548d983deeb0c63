using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

[assembly: Template<Quorzel.Store.PreviewGameTablePopUp>(Quorzel.Models.PreviewPopupPath.GameTable)]
[assembly: Template<Quorzel.Store.PreviewGameTablePopUp>(Quorzel.Models.PreviewPopupPath.ZadezuzaTable)]

namespace Quorzel.Store;

/// <summary>A table with people round it.</summary>
sealed class PreviewGameTablePopUp : ItemPreview, ITemplate
{
    const float SeatSize = 104,
        TableInset = 44,
        PixelsPerUnit = 42;

    static readonly string[] faces =
    [
        "amina",
        "faisal",
        "huda",
        "idris",
        "karim",
        "layla",
        "nour",
        "omar",
        "salma",
        "samir",
        "tala",
        "yousef",
    ];

    /// <summary>In the middle of each edge.</summary>
    static readonly Vector2[] seats = [new(0.5f, 0), new(1, 0.5f), new(0.5f, 1), new(0, 0.5f)];

    public required Image[] AIRenderers { get; init; }
    public required Image tableImg { get; init; }
    public required SceneObject loadingIndicator { get; init; }

    public static SceneObject Build()
    {
        var picture = new Image
        {
            KeepsProportions = true,
            TakesRays = false,
            Color = SKColors.Transparent,
        };
        var table = new SceneObject("Table") { Components = { picture } };
        table.Transform.Fill(TableInset);
        var people = seats
            .Select(static _ =>
                (Image)
                    new RoundedImage
                    {
                        Radius = Corners.Pill,
                        OutlineColor = Theme.Line,
                        OutlineWidth = 4,
                        TakesRays = false,
                    }
            )
            .ToArray();
        var loading = new LoadingStar();
        var preview = new SceneObject("GameTablePreview")
        {
            Components =
            {
                new PreviewGameTablePopUp
                {
                    AIRenderers = people,
                    tableImg = picture,
                    loadingIndicator = loading,
                },
                new RoundedImage
                {
                    Gradient = new(Theme.Reef, Theme.Night),
                    Radius = Theme.Radius.Panel,
                    TakesRays = false,
                },
            },
            Children = { table, loading },
        };
        foreach (var (face, seat) in people.Zip(seats))
            preview.Children.Add(
                new("Seat")
                {
                    Transform =
                    {
                        AnchorMin = seat,
                        AnchorMax = seat,
                        Pivot = seat,
                        Size = new(SeatSize),
                    },
                    Components = { face },
                }
            );
        return preview;
    }

    public override void Show(Item item)
    {
        var shuffled = faces.ToArray();
        Randomness.Generator().Shuffle(shuffled);
        foreach (var (seat, face) in AIRenderers.Zip(shuffled))
            seat.Sprite = Resources.Load<Sprite>("Avatars/" + face);
        if (item.use_addressable && item.applies_on != ItemsHelpers.AppliesOn.ZadezuzaTable && item.asset_name is { Length: > 0 } asset)
            AddressableHelper.Load(asset, item.applies_on, template => ShowMoving(asset, item, template)).Forget();
        else
            ShowStill(item);
    }

    void ShowStill(Item item) =>
        ImageLoader.LoadSprite(ItemsHelpers.GetOriginalImageURL(ItemsHelpers.GetItemImageUrl(item) ?? ""), picture =>
        {
            if (this == null)
                return;
            loadingIndicator.SetActive(false);
            (tableImg.Sprite, tableImg.Color) = (picture, SKColors.White);
        });

    void ShowMoving(string asset, Item item, Template? template)
    {
        if (this == null)
            return;
        loadingIndicator.SetActive(false);
        if (template == null)
        {
            Analytics.Log("failed to load animated table " + asset);
            return;
        }
        if (AddressableHelper.Instantiate(asset, item.applies_on, template, tableImg.Object) is not { } table)
            return;
        table.Transform.LocalScale = new(PixelsPerUnit);
        if (table.FindDeepChild("PlayerNameText")?.Get<RichLabel>() is { } name)
            RunTimeTextFixer.Fix(name, RichText.Escape(SignedIn.User?.login ?? ""));
    }
}
