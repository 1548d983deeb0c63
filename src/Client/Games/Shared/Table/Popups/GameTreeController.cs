using System.Numerics;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Shows who will play at the table, each in his place before the blurred table.</summary>
public sealed class GameTreeController : Component
{
    const float BeforeBlur = 0.1f,
        Corner = 300;

    bool capturedBlur;

    public required IReadOnlyList<GameTreeProfile> gameTreeProfles { get; init; }

    /// <summary>Lies behind all else.</summary>
    public required ScreenBlur blurBG { get; init; }

    public static SceneObject Build()
    {
        var profiles = TableLayout.Current.Seats.Select(GameTreeProfile.Build).ToArray();
        var blur = ScreenBlur.Build();
        (blur.Name, blur.ActiveSelf, blur.Get<TextureImage>()!.TakesRays) = ("Blur", false, false);
        var tree = new SceneObject("GameTree")
        {
            Components =
            {
                new GameTreeController
                {
                    gameTreeProfles = Array.ConvertAll(profiles, profile => profile.Get<GameTreeProfile>()!),
                    blurBG = blur.Get<ScreenBlur>()!,
                },
            },
            Children = { Table(blur) },
        };
        foreach (var profile in profiles)
            tree.Children.Add(profile);
        return tree;
    }

    public void Render()
    {
        for (var i = 0; i < gameTreeProfles.Count; i++)
        {
            var seat = GameStore.MapIndexToRealIndex(i);
            gameTreeProfles[i].Object.SetActive(seat >= 0);
            if (seat >= 0)
                gameTreeProfles[i].Render(GameStore.GetPlayer(seat) is { HasValues: true } player ? Json.Read<MinUser>(player) : null);
        }
        if (!capturedBlur)
            CallLater(Blur, BeforeBlur);
        capturedBlur = true;
    }

    /// <summary>Only the cloth: what the table is called, and its buttons, stay in use.</summary>
    static SceneObject Table(SceneObject blur)
    {
        var table = new SceneObject("Table")
        {
            Components =
            {
                new RoundedImage { Radius = Corner, TakesRays = false },
                new ShapeMask { ShowsGraphic = false },
            },
            Children = { blur },
        };
        TableLayout.Current.Cloth.ApplyTo(table.Transform);
        return table;
    }

    /// <summary>As large as the window, whose picture it is.</summary>
    void Blur()
    {
        var (place, parent) = (blurBG.Transform, blurBG.Transform.Parent!);
        var (corner, middle) = (parent.ToLocal(Camera.ScreenToWorld(default)), parent.ToLocal(Camera.ScreenToWorld(Screen.Size / 2)));
        place.LocalPosition = middle with { Z = 0 };
        place.Size = 2 * new Vector2(middle.X - corner.X, middle.Y - corner.Y);
        blurBG.Capture(without: Object.Parent, isBright: true);
        blurBG.Object.SetActive(true);
    }
}
