/*
 * Builds both forms of the update popup, which differ in their message and in the "Later" button.
 * The private Build makes the panel for either: the public one hands it that button, and Forced
 * hands it null. The component receives the label and the buttons from here, then fills in the
 * notes and binds the clicks.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.UpdatePopUp>("UpdatePopUp")]
[assembly: Template<Quorzel.UpdatePopUp.Forced>("ForceUpdatePopUp")]

namespace Quorzel;

public sealed partial class UpdatePopUp : ITemplate
{
    public static SceneObject Build() =>
        Build("update.message", new GenericButton("Later") { Surface = Theme.Buttons.Outline, Term = "update.later" });

    static SceneObject Build(string message, GenericButton? later)
    {
        // This label is both the component's release_notes and the content of "Text".
        // OnPopupLoaded hides the parent of that object when there are no notes, so the nesting
        // below matters.
        var notes = Theme.Body1.Label(Theme.Ivory);
        var update = new GenericButton("Update") { Surface = Theme.Buttons.Green, Term = "update.now" };
        return new PopupPanel("UpdatePopUp", "refresh")
        {
            Components =
            {
                new UpdatePopUp
                {
                    // In the forced form laterButton stays null, and WhenStarted then binds no
                    // dismissal.
                    button = update.Component,
                    release_notes = notes,
                    laterButton = later?.Component,
                },
            },
            Children =
            {
                PopupPanel.Header("update.title"),
                PopupPanel.Line("Message", message, Theme.Subtitle1, Theme.Ivory),
                PopupPanel.Field(
                    "Notes",
                    new SceneObject("Text")
                    {
                        Components =
                        {
                            notes,
                            new OurTextFixer { typeOfFix = OurTextFixer.TypeOfFix.FixWithLanguageDir },
                        },
                    }
                ),
                later is null ? PopupPanel.Buttons(update) : PopupPanel.Buttons(update, later),
            },
        };
    }

    /// <summary>Without a way to put it off.</summary>
    public abstract class Forced : ITemplate
    {
        public static SceneObject Build() => UpdatePopUp.Build("update.forced_message", later: null);
    }
}
