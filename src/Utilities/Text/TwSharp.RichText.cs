/*
 * Builds rich text markup, either as strings or straight into a StringBuilder, whose extension
 * methods call the string versions and so give the same text. Content is inserted unchanged, which
 * lets tags nest. Null or empty content gives an empty text, except in the alpha methods, which
 * write their tags anyway.
 */
using System.Text;

namespace Tarnwick.Utils;

public static partial class TwSharp
{
    public static string HtmlTag(string tag) => $"<{tag}>";

    public static string HtmlTag(string tag, string value) => $"<{tag}={value}>";

    public static string HtmlTagWrap(string tag, string? content) => content.IsNullOrEmpty() ? "" : $"<{tag}>{content}</{tag}>";

    public static string HtmlTagWrap(string tag, string value, string? content) =>
        content.IsNullOrEmpty() ? "" : $"<{tag}={value}>{content}</{tag}>";

    public static string HtmlTagWrap(string? content, Color color) => HtmlTagWrap("color", "#" + color.ToHexWithAlpha(), content);

    /// <summary>
    /// Clamps first, so that the number fits two hex digits, and cuts off the fraction: 0.5 gives
    /// 127, written as 7F.
    /// </summary>
    public static string HtmlTagAlpha(float alpha01) => HtmlTag("alpha", $"#{(int)(Mathf.Clamp01(alpha01) * 255):X2}");

    /// <summary>
    /// Ends by setting alpha to 1 instead of closing a tag, so an outer alpha does not resume after
    /// the content.
    /// </summary>
    public static string HtmlTagWrapAlpha(string? content, float alpha01) => HtmlTagAlpha(alpha01) + content + HtmlTagAlpha(1);

    extension(StringBuilder builder)
    {
        public StringBuilder AppendHtmlTag(string tag) => builder.Append(HtmlTag(tag));

        public StringBuilder AppendHtmlTag(string tag, string value) => builder.Append(HtmlTag(tag, value));

        public StringBuilder AppendHtmlText(string tag, string? content) => builder.Append(HtmlTagWrap(tag, content));

        public StringBuilder AppendHtmlText(string tag, string value, string? content) => builder.Append(HtmlTagWrap(tag, value, content));

        public StringBuilder AppendHtmlAlpha(string? content, float alpha) => builder.Append(HtmlTagWrapAlpha(content, alpha));

        public StringBuilder AppendHtmlBold(string? content) => builder.AppendHtmlText("b", content);

        public StringBuilder AppendHtmlItalics(string? content) => builder.AppendHtmlText("i", content);

        public StringBuilder AppendHtml(string? content, Color color) => builder.Append(HtmlTagWrap(content, color));

        public StringBuilder AppendHtmlLink(string? content) => builder.AppendHtmlText("link", "dummy", content);

        // The colour goes inside the link. Empty content stays empty through both wraps and
        // appends nothing.
        public StringBuilder AppendHtmlLink(string? content, Color color) => builder.AppendHtmlLink(HtmlTagWrap(content, color));
    }
}
