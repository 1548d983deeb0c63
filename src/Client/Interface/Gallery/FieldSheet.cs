/*
 * Builds a gallery page with input fields, a text area and drop-downs, shown empty, filled, locked
 * and with an error. Everything is set while the tree is built, except for the error: a small
 * component on the page shows that once it has started.
 */
[assembly: Template<Quorzel.Interface.FieldSheet>("Gallery/Fields")]

namespace Quorzel.Interface;

sealed class FieldSheet : ITemplate
{
    const float AreaHeight = 260;

    public static SceneObject Build()
    {
        // The field named Wrong is needed twice, as a child of the sheet and as the target of
        // ShownError, so both have to get the same object.
        var (wrong, typed) = (new InputField("Wrong"), new InputField("Clear") { Icon = "search", CanBeCleared = true });
        wrong.Component.Text = "Yo";
        typed.Component.Text = "سلمى";
        // Arabic options of the drop-downs go through RunTimeTextFixer.Fix, while the input field
        // and the text area get theirs as written. ErrorRoom follows the wrong field and keeps
        // space free for its message.
        return Gallery.Sheet(
            "Fields",
            Gallery.Across(new InputField("Empty") { Term = "support" }, new InputField("Search") { Term = "news", Icon = "search" }),
            Gallery.Across(
                typed,
                new InputField("Locked")
                {
                    Term = "rules",
                    Icon = "lock",
                    Interactable = false,
                }
            ),
            wrong,
            new SceneObject("ErrorRoom")
            {
                Components =
                {
                    new LayoutElement { MinHeight = FieldLook.ErrorRoom },
                    new ShownError { field = wrong },
                },
            },
            new TextArea("Area", AreaHeight)
            {
                Component = { Text = "أوراق جميلة!\nLovely cards, and the new table is a joy to play at." },
            },
            Gallery.Across(
                new DropDownField("Country")
                {
                    Component = { Options = [RunTimeTextFixer.Fix("الأردن"), "Türkiye", RunTimeTextFixer.Fix("مصر")], Value = 1 },
                },
                new DropDownField("LockedCountry") { Component = { Options = [RunTimeTextFixer.Fix("مصر")], Interactable = false } }
            )
        );
    }

    /// <summary>Errors come while a field is in use, not with its template.</summary>
    sealed class ShownError : Component
    {
        /// <summary>
        /// Has to be set when the component is made, as Show uses it without a check.
        /// </summary>
        public required InputField field;

        protected override void WhenStarted() => CallLater(Show, 0);

        void Show() => field.ShowError("something_went_wrong");
    }
}
