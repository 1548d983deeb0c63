using Quorzel.Interface;

[assembly: Template<Quorzel.RatingPopup>("Prefabs/Popups/RatingPopUp")]

namespace Quorzel;

public sealed partial class RatingPopup : ITemplate
{
    public static SceneObject Build()
    {
        var submit = new GenericButton("Submit") { Surface = Theme.Buttons.Green, Term = "feedback.send" };
        var field = RatingStars.Build(out var stars);
        return new PopupPanel("RatingPopUp", "star")
        {
            Components =
            {
                new RatingPopup { stars = stars, submitBtn = submit.Button },
            },
            Children =
            {
                PopupPanel.Header("rating.title"),
                PopupPanel.Line("Question", "rating.question", Theme.Title2, Theme.Ivory),
                field,
                submit,
            },
        };
    }
}
