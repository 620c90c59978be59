/*
 * Keeps one popup that takes the place of an object's page: a question with yes and no, a help
 * page or a help text. Open stores the content together with the object inspected at that moment,
 * and ShowingPopup has Draw show it in each pass in which that object is inspected again. Draw
 * returns true when it has drawn something, which tells the caller to leave out the page. Close
 * empties the content, and from the next pass on Draw returns false.
 */
namespace Tarnwick.Inspect;

public static partial class duvo
{
    public static partial class FullWindow
    {
        private const int AnswerSize = 35;

        /// <summary>Draws the popup of the object whose page is due. Its page is then not drawn.</summary>
        public static bool ShowingPopup() => Current.Draw();

        /// <summary>The one popup. What is empty does not show.</summary>
        private sealed class PopUp
        {
            /// <summary>
            /// Close leaves the target in place, as empty content is enough to hide the popup. Null
            /// matches no page.
            /// </summary>
            private object? _target;
            private string _header = "";
            private string _text = "";
            private string _link = "";
            private string _linkName = "";
            private string _closeCaption = "";
            private Func<bool>? _page;
            private Action? _action;
            /// <summary>
            /// Grows with every opening, so that the closing caption is chosen by a new number each
            /// time. The first popup passes 0.
            /// </summary>
            private int _textsShown;

            public string ChatInvite { get; set; } = "";

            public string SupportEmail { get; set; } = "";

            /// <summary>
            /// Replaces all parts at once, so nothing is left of an earlier popup. A header or link
            /// alone does not show: Draw needs an action, a page or a text.
            /// </summary>
            public void Open(string header = "", string text = "", string link = "", string linkName = "", Func<bool>? page = null,
                Action? action = null)
            {
                (_header, _text, _link, _linkName, _page, _action) = (header, text, link, linkName, page, action);
                _target = DuvoEditorOnly.inspectedTarget;
                _closeCaption = ClosingCaptions.Next(_textsShown++);
            }

            public void Close() => (_header, _text, _link, _linkName, _page, _action) = ("", "", "", "", null, null);

            public bool Draw()
            {
                // While another object is inspected the popup is hidden but not closed, and it
                // shows again when its own object is back.
                if (_target is null || _target != DuvoEditorOnly.inspectedTarget) return false;

                // The order settles what shows if several parts are set: an action wins over a
                // page, and a page over a text.
                if (_action is not null) DrawQuestion(_action);
                else if (_page is not null) DrawHelpPage(_page);
                else if (_text != "") DrawHelpText();
                else return false;

                return true;
            }

            private void DrawQuestion(Action action)
            {
                // After this click the rest is still drawn in this pass, with an empty header and
                // text. The action is a parameter, so Close does not take it away.
                if (Icon.Close.Click(Msg.No.GetText(), AnswerSize)) Close();
                _header.DuvoLabel(Styles.ListLabel).Write();
                if (Icon.Done.Click(Msg.Yes.GetText(), AnswerSize))
                {
                    Log.Guard(action);
                    Close();
                }

                Nl();
                _text.DuvoLabel().WriteBig();
            }

            private void DrawHelpPage(Func<bool> draw)
            {
                // Leaves before the page is drawn. Draw still returns true, so the object's own
                // page is back only in the next pass.
                if (Icon.Back.ClickUnFocus(Msg.Exit.GetText()))
                {
                    Close();
                    return;
                }

                _header.DuvoLabel().Nl();
                draw();
                DrawContacts();
            }

            private void DrawHelpText()
            {
                _header.DuvoLabel().Nl();
                _text.DuvoLabel("Click the blue text below to close this toolTip. This is basically a toolTip for a toolTip. " +
                    "It is the world we are living in now.").WriteBig();
                if (_link != "" && _linkName.DuvoLabel().ClickText(14).Nl()) TwPlexo.OpenBrowser(_link);
                // Close empties the field, but the e-mail button below is still drawn in this pass
                // and needs the text.
                var text = _text;
                if (_closeCaption.DuvoLabel().ClickText(15).Nl()) Close();
                DrawContacts(text);
            }

            private void DrawContacts(string text = "")
            {
                Nl();
                if (ChatInvite == "" && SupportEmail == "") return;

                "Didn't get the answer you need?".DuvoLabel().Write();
                if (ChatInvite != "") Icon.Discord.Click(() => TwPlexo.OpenBrowser(ChatInvite), "Ask in the chat");
                if (SupportEmail != "") Icon.Email.Click(() => WriteEmail(text), "Write an e-mail");
                Nl();
            }

            /// <summary>
            /// {0} becomes a line break and {1} the hint. A help page passes no text, so its e-mail
            /// quotes an empty hint.
            /// </summary>
            private void WriteEmail(string text) => TwPlexo.SendEmail(SupportEmail, "About this hint",
                "The toolTip:{0}***{0} {1} {0}***{0} haven't answered some of the questions I had on my mind. Specifically: {0}"
                    .F(EnvironmentNl, text));
        }
    }
}
