namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>Help texts, help pages and questions that take the place of the page that opened them.</summary>
    public static partial class FullWindow
    {
        private const int HelpSize = 20;

        /// <summary>The addresses behind the help buttons. A button without an address is hidden.</summary>
        public static string ChatInvite { get => Current.ChatInvite; set => Current.ChatInvite = value; }

        /// <inheritdoc cref="ChatInvite"/>
        public static string SupportEmail { get => Current.SupportEmail; set => Current.SupportEmail = value; }

        private static PopUp Current => World.Local<PopUp>();

        /// <summary>A help button. Its tooltip is also the heading of the help text.</summary>
        public static ChangesToken DocumentationClickOpen(string text, string toolTip = "", int buttonSize = HelpSize,
            Icon clickIcon = Icon.Question) =>
            HelpButton(clickIcon, toolTip, Msg.ToolTip.GetDescription(), buttonSize).OnChanged(() => Open(text, toolTip));

        /// <param name="text">Called when the help is opened.</param>
        public static ChangesToken DocumentationClickOpen(Func<string> text, string toolTip = "", int buttonSize = HelpSize,
            Icon clickIcon = Icon.Question) =>
            HelpButton(clickIcon, toolTip, Msg.ToolTip.GetDescription(), buttonSize).OnChanged(() => Open(text(), toolTip));

        /// <param name="function">Draws a help page.</param>
        public static ChangesToken DocumentationClickOpen(Func<bool> function, string toolTip = "", int buttonSize = HelpSize,
            Icon clickIcon = Icon.Question) =>
            HelpButton(Icon.Question, toolTip, clickIcon.GetDescription(), buttonSize)
                .OnChanged(() => Current.Open(new PopUpContent { DrawPage = function }));

        public static ChangesToken WarningDocumentationClickOpen(string text, string toolTip = "", int buttonSize = HelpSize) =>
            DocumentationClickOpen(text, toolTip, buttonSize, Icon.Warning);

        public static ChangesToken WarningDocumentationClickOpen(Func<string> text, string toolTip = "", int buttonSize = HelpSize) =>
            DocumentationClickOpen(text, toolTip, buttonSize, Icon.Warning);

        /// <summary>A help button whose text has no heading.</summary>
        public static ChangesToken DocumentationWarningClickOpen(string text, string toolTip = "", int buttonSize = HelpSize) =>
            HelpButton(Icon.Warning, toolTip, Icon.Question.GetDescription(), buttonSize).OnChanged(() => Open(text));

        /// <summary>A help button whose text ends with a link.</summary>
        public static ChangesToken DocumentationWithLinkClickOpen(string text, string link, string linkName = "", string tip = "",
            int buttonSize = HelpSize) =>
            HelpButton(Icon.Question, tip, Icon.Question.GetDescription(), buttonSize)
                .OnChanged(() => Current.Open(new PopUpContent("", text, link, linkName.IsNullOrEmpty() ? link : linkName)));

        /// <summary>Asks before it runs the action.</summary>
        public static void AreYouSureOpen(Action action, string header = "", string text = "")
        {
            if (header.IsNullOrEmpty()) header = Msg.AreYouSure.GetText();
            if (text.IsNullOrEmpty()) text = Msg.ClickYesToConfirm.GetText();
            Current.Open(new PopUpContent(header, text) { OnYes = action });
        }

        public static void ClosePopUp() => Current.Close();

        private static void Open(string text, string header = "") => Current.Open(new PopUpContent(header, text));

        private static ChangesToken HelpButton(Icon icon, string toolTip, string? usualToolTip, int size)
        {
            using (SetBgColorDisposable(Color.Clear)) return icon.ClickUnFocus(toolTip.IsNullOrEmpty() ? usualToolTip : toolTip, size);
        }
    }
}
