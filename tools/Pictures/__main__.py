"""Draws every generated picture into assets/: python3 tools/Pictures"""
import avatars
import cards
import festive
import guides
import marks
import ronda
import tables

for part in (cards, ronda, avatars, guides, tables, festive, marks):
    part.draw()
