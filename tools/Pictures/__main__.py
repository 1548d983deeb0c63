"""Draws every generated picture into assets/: python3 tools/Pictures"""
import avatars
import cards
import festive
import guides
import marks
import tables

for part in (cards, avatars, guides, tables, festive, marks):
    part.draw()
